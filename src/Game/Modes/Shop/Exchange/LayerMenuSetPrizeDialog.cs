using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>Items that the exchange gives together.</summary>
public sealed class LayerMenuSetPrizeDialog : LayerMenuItemDialog
{
    public static Answer Open(StateStack s, IOpener from, SetPrizeParcel set, DialogTexts texts) => Open<LayerMenuSetPrizeDialog>(
        s, from, (ScreenName)"Menus_SetPrizeDialog",
        [.. set.PrizeGroupParams.Select(prize => new ItemDialogRecord(prize.Type, prize.ItemId, prize.Count))],
        texts.With(set.SetItemName, set.Body), isBlack: false);
}
