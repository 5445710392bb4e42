using Server.Common;
using static Client.Scenes.Menus.ClanHelper;

namespace Client.Scenes.Menus;

/// <summary>One of the player's clans, and how many ranked fights they have won with it.</summary>
public sealed class ProfileDetailClanSelectRecord(long clanId, ClanState clanState, int winNum) : CircularRecordMenu
{
    public long ClanId { get; } = clanId;
    public ClanState ClanState { get; } = clanState;
    public int WinNum { get; } = winNum;
    public bool IsSelected { get; private set; }

    /// <summary>The player's clans, then those still to come. The table's last clan is left out: it goes with all others and belongs to nobody.</summary>
    public static ProfileDetailClanSelectRecord[] All() =>
    [
        .. from clan in (GameData.ClanDataTable?.Records ?? []).SkipLast(1)
           let state = GetClanState(clan.Id)
           where state is ClanState.Unlocked or ClanState.Locked
           orderby state == ClanState.Locked, clan.Order
           select new ProfileDetailClanSelectRecord(clan.Id, state, Info(clan.Id)?.RankFightWins ?? 0),
    ];

    public static gv.UserClanInfo? Info(long clanId) => gv.Instance?.UserClanInfoList?.Find(info => info.ClanId == clanId);

    /// <summary>Different cards of each clan. Copies don't count.</summary>
    public static Dictionary<long, int> UserClanCardSum() =>
        (gv.Instance?.UserCardList ?? []).Where(card => card.Count > 0).GroupBy(card => GameData.UnitTable?[card.CardId]?.ClanId ?? 0)
            .ToDictionary(clan => (long)clan.Key, clan => clan.Count());

    public void Select(bool selected)
    {
        IsSelected = selected;
        (Entity as ProfileDetailClanSelectEntity)?.SetSelected(selected);
    }
}

/// <summary>A clan as a small stage. Each has its own picture in the layout, named after the clan's number.</summary>
public sealed class ProfileDetailClanSelectEntity : CircularEntityMenu
{
    [Scene] private Transform? _places;
    [Scene] private Label? _clanNameLabel, _winNumLabel;
    [Scene] private SceneObject? _lock, _light;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not ProfileDetailClanSelectRecord clan) return;
        var open = clan.ClanState == ClanState.Unlocked;
        foreach (var place in _places!) GameHelper.SetActive(place, place.Name == $"{clan.ClanId}");
        _clanNameLabel?.Text = GameData.ClanIdToClanName(clan.ClanId);
        _winNumLabel?.Text = open ? GameData.GetLocalizedText("HOME_PROFILE_WINS", clan.WinNum) : "";
        GameHelper.SetActive(_lock, !open);
        SetSelected(clan.IsSelected);
    }

    public void SetSelected(bool selected) => GameHelper.SetActive(_light, selected);
}
