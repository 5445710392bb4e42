namespace Client.Scenes.Menus;

/// <summary>A clan as a tile. Other screens derive tiles of their own from it.</summary>
public partial class ClanSelectEntity : Component
{
    public int Index { get; private set; }
    public ClanHelper.ClanState ClanState { get; private set; }
    /// <summary>Told the tile's place.</summary>
    public Action<int>? OnSelectedCallback { get; set; }

    public virtual void Setup(int index, long clanId, Sprite? characterSprite, ClanHelper.ClanState clanState, Action<int>? callback, bool openLock, FightType type) => NotBuilt.Answer();
    /// <summary>An empty place.</summary>
    public virtual void Setup() => NotBuilt.Answer();
    public void Setup(int index, ClanSelectRecord record, Action<int>? callback) =>
        Setup(index, record.ClanId, record.CharacterSprite, record.ClanState, callback, record.OpenLock, record.FightType);

    public virtual void SetupLockIcon(ClanHelper.ClanState state) => NotBuilt.Answer();
    public void SetActive(bool active) => NotBuilt.Answer();
}

/// <summary>A page of clans.</summary>
public partial class ClanSelectPageEntity : CircularEntityMenu
{
    public const int RowCount = 2, ColumnCount = 4;

    public ClanSelectEntity[] ClanSelectItems { get; private set; } = [];

    public virtual void Setup() => NotBuilt.Answer();
    public virtual void Deselect() => NotBuilt.Answer();
    public virtual void SetSelected() => NotBuilt.Answer();
    protected void OnSelected(int index) => NotBuilt.Answer();
}
