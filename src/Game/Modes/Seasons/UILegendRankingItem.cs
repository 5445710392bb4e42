using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A player's place among the legends.</summary>
public sealed class LegendRankingItemRecord : CircularRecordMenu
{
    public LegendRankingItemRecord(int place, string name, long score, long emblemId, long honoursId, bool isMine, SpritePool? spritePool)
    {
        (RankingNum, Name, Point, EmblemId, HonoursId, IsMyRank, SpritePool) = (place, name, score, emblemId, honoursId, isMine, spritePool);
        PrefabKey = place is >= 1 and <= 3 ? $"Ranking{place}th" : "RankingOther";
    }

    public LegendRankingItemRecord(GetLegendRankingListResponse.LegendRankingListParam entry, SpritePool? spritePool)
        : this(entry.LegendRank, entry.Name, entry.LegendScore, entry.Emblem, entry.Title, entry.FriendId == gv.Instance?.My?.FriendId, spritePool)
    {
    }

    /// <summary>The place, from 1.</summary>
    public int RankingNum { get; }
    public string Name { get; }
    /// <summary>All points of the season: a hundred make a stage.</summary>
    public long Point { get; }
    public long EmblemId { get; }
    public long HonoursId { get; }
    public bool IsMyRank { get; }
    public SpritePool? SpritePool { get; }

    /// <summary>The local player with their present name and emblem, whatever the place.</summary>
    public static LegendRankingItemRecord Own(int place, long score, SpritePool? spritePool) =>
        gv.Instance?.My is { } my ? new(place, my.Name, score, my.Emblem, my.Title, true, spritePool) : new(place, "", score, 0, 0, true, spritePool);
}

/// <summary>Shows a legend's place: in a list, on the steps of the stage, or alone.</summary>
public sealed class UILegendRankingItem : CircularEntityMenu
{
    private const string PointFormat = "FIGHTRECEPTION_POINT_FORMAT";

    [Scene] public Label? LegendRankingNumber, LegendLvNumber, NameLabel, RankPointLabel;
    [Scene] public Image? HonoursImage, EmblemImage;
    [Scene] public Atlas? HonoursAtlas, EmblemAtlas;
    [Scene] public SceneObject? MyRankingRoot;
    /// <summary>The emblem's creature, for layouts with room for all of it.</summary>
    [Scene] private EmblemFigure? _figure;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (argv.ElementAtOrDefault(1) is LegendRankingItemRecord record) Setup(record);
    }

    public void Setup(LegendRankingItemRecord record)
    {
        NameLabel?.Text = record.Name;
        Show(EmblemImage, GameData.EmblemSpriteName(record.EmblemId), EmblemAtlas, record.SpritePool);
        Show(HonoursImage, GameData.HonourSpriteName(record.HonoursId), HonoursAtlas, record.SpritePool);
        _figure?.Show(record.EmblemId);
        RankPointLabel?.Text = GameData.GetLocalizedTextWithFormat(PointFormat, GameData.LegendRankPointByPoint(record.Point));
        LegendRankingNumber?.Text = record.RankingNum > 0 ? $"{record.RankingNum}" : "–";
        LegendLvNumber?.Text = $"{GameData.LegendRankStageNumberByPoint(record.Point)}";
        GameHelper.SetActive(MyRankingRoot, record.IsMyRank);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ResourceHelper.ReleaseUGuiImage(EmblemImage);
        ResourceHelper.ReleaseUGuiImage(HonoursImage);
    }

    private static void Show(Image? image, string sprite, Atlas? atlas, SpritePool? pool)
    {
        var found = image == null ? null : pool?.GetSpriteFromAtlas(sprite, atlas);
        GameHelper.SetActive(image, found != null);
        if (found != null) image!.OverrideSprite = found;
    }
}
