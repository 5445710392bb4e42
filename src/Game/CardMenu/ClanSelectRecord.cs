namespace Client.Scenes.Menus;

/// <summary>A clan that can be chosen.</summary>
/// <param name="openLock">Its lock opens before the player's eyes.</param>
/// <param name="type">What the clan is chosen for.</param>
public class ClanSelectRecord(long clanId, Sprite? characterSprite, ClanHelper.ClanState clanState, bool openLock = false, FightType type = default)
{
    /// <summary>The clan's place on the page.</summary>
    public int Index { get; set; }
    public long ClanId { get; set; } = clanId;
    public Sprite? CharacterSprite { get; set; } = characterSprite;
    public ClanHelper.ClanState ClanState { get; set; } = clanState;
    public bool OpenLock { get; set; } = openLock;
    public FightType FightType { get; set; } = type;

    public void SetIndex(int index) => Index = index;
}

/// <summary>A page of clans. At most one clan on all pages is chosen.</summary>
public class ClanSelectPageRecord(ClanSelectRecord[] clanSelectRecords) : CircularRecordMenu
{
    public ClanSelectRecord[] ClanSelectRecords { get; private set; } = clanSelectRecords;
    public bool IsSelected { get; set; }
    public int SelectedIndex { get; set; }
    public ClanSelectRecord? SelectedRecord => ClanSelectRecords.ElementAtOrDefault(SelectedIndex);

    public void SetIsSelected(bool selected) => IsSelected = selected;
    public void SetSelectedIndex(int index) => SelectedIndex = index;
    public virtual void Dispose() => ClanSelectRecords = [];
}
