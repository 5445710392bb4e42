using Client.Scenes.Parcels;

namespace Client.Scenes.Menus.ElementalEvent;

public sealed class LayerElementalEventTop : LayerEventTop
{
    [Scene] private Label? _eventTokenCountLabel;
    [Scene] private Image? _eventTokenImage;

    private new ModelElementalEvent Model => (ModelElementalEvent)base.Model!;

    protected override string Title => GameData.GetLocalizedText(Model.EventRecord?.EventNameId ?? "");
    protected override string Period => GameData.GetLocalizedTextWithFormat("CLAN_EVENT_FIGHT_END_DATE", EventDates.Text(Model.EventRecord?.EndDate));

    public static Answer Open(StateStack s, IOpener from, ElementalEventParcel parcel) =>
        WayIn.Screen<LayerElementalEventTop>(s, from, "ElementalEvent_Top", parcel);

    protected override Answer OpenInformation(StateStack s) => LayerElementalEventInformation.Open(s, this, Model.EventId);

    protected override void Show()
    {
        base.Show();
        _eventTokenCountLabel?.Text = $"{EventHelper.CreateItemCount(Model.EventRecord?.TokenId ?? 0):N0}";
        _eventTokenImage?.Sprite = GameData.ItemIdToSprite(Model.EventRecord?.TokenId ?? 0, true);
    }
}
