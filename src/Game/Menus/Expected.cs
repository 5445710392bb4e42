namespace Client.Scenes.Menus;

// Classes that are being written beside this. Whoever lands one deletes its line here.
public sealed partial class ModelCard;
public sealed partial class DeckOperationDialogArgv;
public sealed partial class DeckNoteDialogArgv;
public sealed partial class PurchaseData;
public sealed partial class ModelDischargeCard;
