using Client.DataModel.Tables;
using Client.Scenes.Menus;
using Nexa;

namespace Client.Scenes.FightResult;

/// <summary>How well the player knows the deck's clan, and what its next level gives.</summary>
public sealed class UIResultPartsClan : Component
{
    /// <summary>The least width of a level's reward in the row below the gauge.</summary>
    public const float CLAN_REWAED_NODE_WIDTH = 93;
    private const float Rolls = 0.6f;

    [Scene] private Image? _clanIcon;
    [Scene] private Label? _clanName, _clanLv, _userClanExp;
    [Scene] private UIGauge? _clanExpGauge;
    [Scene] private ScrollArea? _clanLvAchievement;
    [Scene] private SceneObject? _clanLvAchievementNode;
    [Scene] private ResultReward? _reward;

    private LayerFightResultTop _screen = null!;
    private UIClanLvAchievementRewardItem[] _rewards = [];

    /// <summary>Null if the server's answer doesn't mention the deck's clan.</summary>
    public ResultFightResponse.UserClanInfoListParam? UseClanInfoParam { get; private set; }
    public List<ClanLvRecord> ClanLvRecordList { get; private set; } = [];

    public void SetUp(LayerFightResultTop screen)
    {
        _screen = screen;
        var clan = screen.Settings.P1!.ClanId;
        UseClanInfoParam = Array.Find(screen.Answer.UserClanInfoList ?? [], info => info.ClanId == clan);
        GameHelper.SetActive(this, UseClanInfoParam != null);
        GameHelper.SetActive(_reward, false);
        if (UseClanInfoParam == null) return;
        ClanLvRecordList = [.. (GameData.ClanLvTable?.Records ?? []).Where(row => row.ClanId == clan).OrderBy(row => row.Level)];
        _clanIcon?.Sprite = screen.Model!.SpritePool.GetSprite(GameData.ClanIdToClanIconAssetName(clan));
        _clanName?.Text = GameData.ClanIdToClanName(clan);
        _rewards = [.. ClanLvRecordList.Where(row => row.PtRequired > 0).Select(Put)];
        // If there are only a few, they share the whole row.
        foreach (var reward in _rewards)
            reward.Transform.Resize(MathF.Max(CLAN_REWAED_NODE_WIDTH, _clanLvAchievement!.Transform.Size.X / _rewards.Length), reward.Transform.Size.Y);
        Show(screen.Answer.BeforeClanLv, screen.Answer.BeforeClanExp);
    }

    /// <summary>Fills the gauge by a level at most: the server gives no more at once.</summary>
    public IEnumerator UpdateClanExp()
    {
        if (UseClanInfoParam is not { } now) yield break;
        var (level, from) = (_screen.Answer.BeforeClanLv, _screen.Answer.BeforeClanExp);
        var rises = now.ClanLv > level;
        var to = rises ? Needed(level) : now.ClanExp;
        _screen.Pace.Begin();
        if (from < to) yield return _screen.Pace.Count(Rolls, t => Show(level, (int)(from + (to - from) * t)));
        if (!rises) yield break;
        yield return _screen.RiseOf(
            _clanIcon?.Sprite, now.ClanLv, GameData.GetLocalizedText("FIGHT_RESULT_CLAN_UP", GameData.ClanIdToClanName(now.ClanId)),
            GameData.GetLocalizedText("FIGHT_RESULT_CLAN_LEVEL", now.ClanLv));
        Show(now.ClanLv, 0);
        if (ClanLvRecordList.Find(row => row.Level == level) is { ItemId: not 0 } reward && _reward != null)
            yield return _reward.Show(_screen, reward.ItemId, reward.Count);
        _screen.Pace.Begin();
        if (now.ClanExp > 0) yield return _screen.Pace.Count(Rolls, t => Show(now.ClanLv, (int)(now.ClanExp * t)));
    }

    private int Needed(int level) => ClanLvRecordList.Find(row => row.Level == level)?.PtRequired ?? 0;

    private void Show(int level, int points)
    {
        var needed = Needed(level);
        _clanLv?.Text = GameData.GetLocalizedText("FIGHT_RESULT_CLAN_LEVEL", level);
        _userClanExp?.Text = needed > 0 ? $"{points:N0} / {needed:N0}" : "";
        _clanExpGauge?.SetValue(needed > 0 ? (float)points / needed : 1);
        foreach (var (i, reward) in _rewards.Index())
        {
            (reward.Record.IsAcquired, reward.Record.IsNextAcquisition) = (i + 1 < level, i + 1 == level);
            reward.Show();
        }
    }

    private UIClanLvAchievementRewardItem Put(ClanLvRecord row)
    {
        var node = World.Copy(_clanLvAchievementNode!, _clanLvAchievement!.Content).Get<UIClanLvAchievementRewardItem>()!;
        GameHelper.SetActive(node, true);
        node.Setup(new(row), _screen.Model!.GetItemKit(), () => _screen.ShowItem((int)GameData.ItemObjectIdToItemType(row.ItemId), row.ItemId));
        return node;
    }
}

/// <summary>What a level of a clan gives, and whether the player has reached it.</summary>
public sealed class UIClanLvAchievementRewardRecord(ClanLvRecord row)
{
    public long ItemId => row.ItemId;
    public int ItemNum => row.Count;
    /// <summary>The level that brings it.</summary>
    public int NeedLv => row.Level + 1;
    public bool IsAcquired { get; set; }
    public bool IsNextAcquisition { get; set; }
}

public sealed class UIClanLvAchievementRewardItem : Component
{
    [Scene] private UIItemThumbnail? _item;
    [Scene] private Label? _needLv, _count;
    [Scene] private SceneObject? _getIcon, _nextLvBase;

    private Action? _tapped;

    public UIClanLvAchievementRewardRecord Record { get; private set; } = null!;

    public void Setup(UIClanLvAchievementRewardRecord row, ItemKit? kit, Action tapped)
    {
        (Record, _tapped) = (row, tapped);
        _item?.Setup(row.ItemId, kit);
        _needLv?.Text = GameData.GetLocalizedText("FIGHT_RESULT_CLAN_LEVEL", row.NeedLv);
        _count?.Text = row.ItemNum > 1 ? $"{row.ItemNum:N0}" : "";
    }

    /// <summary>Updates the reward when the record has changed.</summary>
    public void Show()
    {
        GameHelper.SetActive(_getIcon, Record.IsAcquired);
        GameHelper.SetActive(_nextLvBase, Record.IsNextAcquisition);
    }

    [SceneCall] private void OnTapped() => _tapped?.Invoke();
}
