using Plinth.Media.Middleware;
using static Client.Scenes.Menus.ClanHelper;

namespace Client.Scenes.Menus;

/// <summary>A clan as a tile. Other screens derive their own tiles from it.</summary>
public class ClanSelectEntity : Component
{
    private const float LockWaits = 0.3f;

    /// <summary>Shown for a place without a clan, for a clan that isn't chosen, and for the chosen one.</summary>
    [Scene] private SceneObject? _emptyObject, _restingObject, _chosenObject;
    [Scene] private Image[] _characterImages = [];
    [Scene] private Image? _cardBaseImage, _baseEffeImage;
    /// <summary>Pictures that take the clan's colour.</summary>
    [Scene] private Graphic[] _auraImages = [];
    [Scene] private Color _lockedColor = Color.White;
    [Scene] private OverlapIcon? _overlapIcon, _selectedOverlapIcon;

    public int Index { get; private set; }
    public ClanState ClanState { get; private set; }
    /// <summary>Called with the tile's place when it is tapped.</summary>
    public Action<int>? OnSelectedCallback { get; set; }

    /// <param name="openLock">The lock opens before the player's eyes.</param>
    /// <param name="type">What the clan is chosen for.</param>
    public virtual void Setup(int index, long clanId, Sprite? characterSprite, ClanState clanState, Action<int>? callback, bool openLock, FightType type)
    {
        (Index, ClanState, OnSelectedCallback) = (index, clanState, callback);
        foreach (var image in _characterImages) image.Sprite = characterSprite;
        GameHelper.SetActive(_emptyObject, clanState == ClanState.Unimplemented);
        GameHelper.SetActive(_restingObject, clanState is ClanState.Locked or ClanState.Unlocked);
        GameHelper.SetActive(_chosenObject, false);
        SetupLockIcon(clanState == ClanState.Locked ? clanState : ClanState.Unlocked);
        Colour(clanState == ClanState.Unlocked ? GameData.ClanTable?[clanId]?.ImageColor.ToColor() : null);
        if (clanState == ClanState.Unlocked && openLock) Run(CoUpdateOverlapIcon(type));
    }

    /// <summary>Leaves the place empty.</summary>
    public virtual void Setup() => Setup(0, 0, null, ClanState.Unimplemented, null, false, default);

    public void Setup(int index, ClanSelectRecord record, Action<int>? callback) =>
        Setup(index, record.ClanId, record.CharacterSprite, record.ClanState, callback, record.OpenLock, record.FightType);

    public virtual void SetupLockIcon(ClanState state)
    {
        var icon = state switch
        {
            ClanState.OpenLock => OverlapIcon.State.Open,
            ClanState.Locked => OverlapIcon.State.Close,
            _ => OverlapIcon.State.None,
        };
        Lock(_overlapIcon, icon);
        Lock(_selectedOverlapIcon, icon == OverlapIcon.State.Open ? icon : OverlapIcon.State.None);
    }

    /// <summary>Only an open clan can be chosen.</summary>
    public void SetActive(bool active)
    {
        if (ClanState != ClanState.Unlocked) return;
        GameHelper.SetActive(_chosenObject, active);
        GameHelper.SetActive(_restingObject, !active);
    }

    [SceneCall]
    public void OnSelected()
    {
        if (ClanState != ClanState.Unimplemented) OnSelectedCallback?.Invoke(Index);
    }

    private void Colour(Color? clan)
    {
        var shade = clan == null ? _lockedColor : Color.White;
        if (_characterImages.Length > 0) _characterImages[0].Color = shade;
        if (_cardBaseImage != null) _cardBaseImage.Color = shade;
        if (_baseEffeImage != null) _baseEffeImage.Color = clan ?? _lockedColor;
        if (clan != null)
            foreach (var aura in _auraImages) aura.Color = clan.Value;
    }

    private IEnumerator CoUpdateOverlapIcon(FightType type)
    {
        yield return SharedCoroutines.WaitForSeconds(LockWaits);
        if (type == FightType.Character) SoundManager.Play("home", "unlock_key");
        SetupLockIcon(ClanState.OpenLock);
        yield return null;
        while (IsOpening(_overlapIcon) || IsOpening(_selectedOverlapIcon)) yield return null;
        SetupLockIcon(ClanState.Unlocked);
    }

    private static bool IsOpening(OverlapIcon? icon) => icon != null && icon.Object.Showing && icon.IsPlaying();

    private static void Lock(OverlapIcon? icon, OverlapIcon.State state)
    {
        GameHelper.SetActive(icon, state != OverlapIcon.State.None);
        if (icon != null && state != OverlapIcon.State.None) icon.Initialize(state);
    }
}

/// <summary>A page of clans, copies of one tile.</summary>
public class ClanSelectPageEntity : CircularEntityMenu
{
    public const int RowCount = 2, ColumnCount = 4;

    [Scene] private SceneObject? _clanSelectEntityPrefab;

    public ClanSelectEntity[] ClanSelectItems { get; private set; } = [];
    public new ClanSelectPageRecord? Record => base.Record as ClanSelectPageRecord;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        Setup();
    }

    public virtual void Setup()
    {
        if (ClanSelectItems.Length == 0) ClanSelectItems = CellGrid.Copy<ClanSelectEntity>(_clanSelectEntityPrefab, Transform, RowCount, ColumnCount);
        var clans = Record?.ClanSelectRecords ?? [];
        for (var i = 0; i < ClanSelectItems.Length; i++)
        {
            if (i < clans.Length) ClanSelectItems[i].Setup(i, clans[i], OnSelected);
            else ClanSelectItems[i].Setup();
        }

        SetSelected();
    }

    public virtual void Deselect()
    {
        foreach (var clan in ClanSelectItems) clan.SetActive(false);
    }

    public virtual void SetSelected()
    {
        if (Record is not { IsSelected: true } page) Deselect();
        else if (ClanSelectItems.SafeGetElementAt(page.SelectedIndex) is var clan && clan != null) clan.SetActive(true);
    }

    public override void Reset()
    {
        base.Reset();
        Deselect();
    }

    protected void OnSelected(int index)
    {
        Record?.SetSelectedIndex(index);
        OnSelected();
    }
}
