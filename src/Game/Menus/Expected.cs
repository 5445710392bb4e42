// Classes that are being written beside this. Whoever lands one deletes its line here.
namespace Client.Scenes.Menus
{
    public sealed partial class ModelCard;
    public sealed partial class DeckOperationDialogArgv;
    public sealed partial class DeckNoteDialogArgv;
    public sealed partial class PurchaseData;
    public sealed partial class ModelDischargeCard;
}

namespace Client.Scenes.Parcels
{
    public sealed partial class GemDialogParcel;
}
