using Plinth.AssetBundles;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The player's rank in ranked fights: its picture, and how far the next one is.</summary>
public sealed class UIRankPoint : Component
{
    public const string RankIconAssetBundleName = "atlases/rankicon", RankIconAssetName = "rankicon";

    [Scene] private Label? _currentRankPointLabel, _nextRankPointLabel;
    /// <summary>The gauge, filled from 0 to 1.</summary>
    [Scene] private Image? _rankPointGaugeFill;
    [Scene] private Image? _rankIconBase, _rankIconTextImage;
    /// <summary>Hundreds, tens and ones of a legend's stage.</summary>
    [Scene] private Image[] _legendRankLvDigit = [];

    public StateStack State { get; } = new();

    public void Initialize()
    {
        State.Push(SqStateSetupRank_);
        State.Push(CoStateLoadRankIconAssets_());
    }

    /// <summary>The digits that a stage needs, by their place; the others stay as they are.</summary>
    public static IEnumerable<(int Place, int Digit)> DigitsOf(int stage)
    {
        if (stage >= 100) yield return (0, stage / 100);
        if (stage >= 10) yield return (1, stage / 10 % 10);
        yield return (2, stage % 10);
    }

    protected override void OnFrame() => State.Tick();

    protected override void OnDestroyed()
    {
        State.Term();
        ResourceHelper.ReleaseUGuiImages([_rankIconBase, _rankIconTextImage, .. _legendRankLvDigit]);
    }

    private static IEnumerator CoStateLoadRankIconAssets_()
    {
        if (GameData.SpriteAtlasMap.ContainsKey(RankIconAssetName)) yield break;
        yield return AssetBundleManager.CoTakeAll(RankIconAssetBundleName, assets =>
        {
            if (assets.FirstOrDefault() is Atlas atlas) GameData.AddSpriteAtlas(atlas, RankIconAssetName);
        });
    }

    private StateStackResult SqStateSetupRank_(StateStack s)
    {
        s.Pull();
        if (gv.Instance?.My is not { } my) return StateStackResult.Yield;
        Show(_rankIconBase, GameData.RankNoToRankIconAssetBundleName(my.Rank));
        Show(_rankIconTextImage, GameData.RankNoToRankTextImageAssetBundleName(my.Rank));
        var isLegend = my.Rank == (int)RankFightRankId.Legend;
        var points = isLegend ? GameData.LegendRankPointByPoint(my.RankPoint) : my.RankPoint;
        if (isLegend)
            foreach (var (place, digit) in DigitsOf(GameData.LegendRankStageNumberByPoint(my.RankPoint)))
                Show(_legendRankLvDigit.ElementAtOrDefault(place), GameData.NumberToLegendStageNumberAssetBundleName(digit));
        if (_rankPointGaugeFill != null) _rankPointGaugeFill.Fill = points / (float)MenuDefines.NextRankPoint;
        if (_currentRankPointLabel != null) _currentRankPointLabel.Text = $"{points}";
        if (_nextRankPointLabel != null) _nextRankPointLabel.Text = $"/{MenuDefines.NextRankPoint}";
        return StateStackResult.Yield;
    }

    private static void Show(Image? image, string sprite)
    {
        if (image == null) return;
        (image.Sprite, image.Enabled) = (GameData.GetSpriteFromAtlas(sprite), true);
        GameHelper.SetActive(image, true);
    }
}

/// <summary>The player's points of the season.</summary>
public sealed class UISpearheadPoint : Component
{
    [Scene] private Label? _currentShpLabel;

    public void Initialize()
    {
        var player = gv.Instance;
        if (player == null || _currentShpLabel == null) return;
        player.ModifyDisplayShp();
        _currentShpLabel.Text = GameData.GetLocalizedTextWithFormat("HOME_SEASON_POINTS", Math.Min(player.DisplayShp, MenuDefines.MaxDisplayNum));
    }
}
