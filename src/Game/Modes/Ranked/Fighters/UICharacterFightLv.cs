using Client.DataModel.Tables;
using Nexa;

namespace Client.Scenes.Menus;

/// <summary>
/// A fighter's grade with the player's record in it. <see cref="UISelectFightersGradeEntity"/> shows what leads there, this one what it has brought.
/// </summary>
public sealed class CharacterFightLvRecord(
    CharacterFightRow fights, CharacterFightDeckRecord grade, List<CharacterFightDropItemRecord> drops, List<Sprite> levelNumList) : CircularRecordMenu
{
    public CharacterFightDeckRecord CharacterFightDeckRecord => grade;
    public long[] MissionId => grade.MissionId;
    public bool MissionCleared1 => fights.MissionCleared1;
    public bool MissionCleared2 => fights.MissionCleared2;
    public bool MissionCleared3 => fights.MissionCleared3;
    public bool MissionCompleted => MissionCleared1 && MissionCleared2 && MissionCleared3;
    public int StaminaConsumption => grade.StaminaConsumption;
    public List<CharacterFightDropItemRecord> DropItemList => drops;
    public bool StockLimited => fights.IsStockLimited;
    public int StockCount => fights.StockCount;
    public int StartCount => fights.StartCount;
    public int NextGradeBondsLevel => grade.NextGradeBondsLevel;
    public string ClanName => GameData.CharacterIdToClanName(grade.CharacterId);
    /// <summary>The level's digits.</summary>
    public List<Sprite> LevelNumList => levelNumList;
}

public sealed class CharacterFightDropItemRecord(Sprite? itemIcon, int itemCount) : CircularRecordMenu
{
    public Sprite? ItemIcon => itemIcon;
    public int ItemCount => itemCount;
}

public sealed class UICharacterFightLv : CircularEntityMenu
{
    [Scene] public SceneObject[] MissionCleared = [];
    [Scene] public CircularViewerMenu? DropItemViewer;
    [Scene] public Label? StockLabel, ClearLabel, ClanNameLabel;
    [Scene] public SceneObject? StockGroup, ClearGroup;
    [Scene] public UIGauge? ClearBar;
    [Scene] public Image[] LevelNumImages = [];

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not CharacterFightLvRecord level) return;
        bool[] cleared = [level.MissionCleared1, level.MissionCleared2, level.MissionCleared3];
        foreach (var (mark, isCleared) in MissionCleared.Zip(cleared)) GameHelper.SetActive(mark, isCleared);
        DropItemViewer?.SetRecords(level.DropItemList);
        StockLabel?.Text = level.StockLimited ? $"{level.StockCount}" : "";
        GameHelper.SetActive(StockGroup, level.StockLimited);
        ClearBar?.SetValue(level.StartCount / (float)Math.Max(1, level.NextGradeBondsLevel));
        ClearLabel?.Text = $"{level.StartCount}/{level.NextGradeBondsLevel}";
        GameHelper.SetActive(ClearGroup, level.StartCount < level.NextGradeBondsLevel);
        ClanNameLabel?.Text = level.ClanName;
        foreach (var (i, image) in LevelNumImages.Index())
        {
            image.Sprite = level.LevelNumList.ElementAtOrDefault(i);
            GameHelper.SetActive(image, i < level.LevelNumList.Count);
        }
    }

    public override void Tick() => DropItemViewer?.Tick();
}

public sealed class UICharacterFightDropItem : CircularEntityMenu
{
    [Scene] public Image? ItemIcon;
    [Scene] public Label? ItemCount;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not CharacterFightDropItemRecord drop) return;
        ItemIcon?.Sprite = drop.ItemIcon;
        ItemCount?.Text = GameData.GetLocalizedTextWithFormat("MULTIPLE_ITEM", drop.ItemCount);
    }
}
