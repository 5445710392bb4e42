using Client.DataModel.Tables;

namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>Something that the boss gives players who win.</summary>
public sealed class UIBossPrizeRecord : CircularRecordMenu
{
    public UIBossPrizeRecord(SeasonEventPrizeRecord prize, ItemKit? kit) => (Prize, Kit, PrefabKey) = (prize, kit, nameof(UIBossPrizeEntity));

    public SeasonEventPrizeRecord Prize { get; }
    public ItemKit? Kit { get; }
}

public sealed class UIBossPrizeEntity : CircularEntityMenu
{
    [Scene] private UIItemThumbnail? _item;
    [Scene] private Label? _countLabel;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not UIBossPrizeRecord record) return;
        _item?.Setup(record.Prize.ItemId, record.Kit);
        _countLabel?.Text = $"{record.Prize.Count:N0}";
    }

    public override void Reset()
    {
        base.Reset();
        _item?.Reset();
    }
}
