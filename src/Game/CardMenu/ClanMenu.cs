namespace Client.Scenes.Menus;

/// <summary>A clan as a strip of its stage, with its name. The entry for all clans has no stage.</summary>
public sealed class ClanBanner : Component
{
    [Scene] private ClanStage? _stage;
    [Scene] private Label? _nameLabel;
    [Scene] private SceneObject? _litRim;

    /// <param name="clanId">0 for all clans.</param>
    /// <param name="isChosen">The golden rim marks the chosen one.</param>
    public void Show(long clanId, bool isChosen = false)
    {
        GameHelper.SetActive(_stage, clanId > 0);
        _stage?.Show(clanId, 0);
        _stage?.Light(1);
        _nameLabel?.Text = NameOf(clanId);
        GameHelper.SetActive(_litRim, isChosen);
    }

    public static string NameOf(long clanId) => clanId > 0 ? GameData.ClanIdToClanName(clanId) : GameData.GetLocalizedText("MENUS_CLANSELECT_ALL");
}

/// <summary>A clan that can be chosen.</summary>
public sealed class ClanMenuEntity : CircularEntityMenu
{
    [Scene] private ClanBanner? _banner;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is SortTypeClanRecord clan) _banner?.Show(clan.ClanId, clan.IsSelect);
    }
}

/// <summary>The chosen clan, and the list of all clans that rises above it on a tap.</summary>
public sealed class ClanMenu : Component
{
    [Scene] private CircularViewerMenu? _list;
    /// <summary>Everything that is only there during the choice.</summary>
    [Scene] private SceneObject? _choice;
    [Scene] private ClanBanner? _chosen;
    [Scene] private Label? _chosenLabel;

    [Scene] public float MostHeight = 640;

    private long[] _clans = [0];

    /// <summary>0 for all clans.</summary>
    public long ClanId { get; private set; }
    public bool IsOpen => _choice?.Active == true;

    public void Setup(IEnumerable<long> clans)
    {
        _clans = [0, .. clans];
        Choose(0);
    }

    public void Open()
    {
        GameHelper.SetActive(_choice, true);
        if (_list == null) return;
        _list.SetRecords(_clans.Select(clan => new SortTypeClanRecord(null, clan, ClanBanner.NameOf(clan), clan == ClanId)));
        // The list is only as high as its rows: that way the most frequent choices are near the thumb.
        _list.RectTransform.Resize(_list.RectTransform.Size.X, MathF.Min(MostHeight, _list.Content.Size.Y));
    }

    public void Close() => GameHelper.SetActive(_choice, false);

    /// <summary>Called once a frame. True if another clan was chosen.</summary>
    public bool Tick()
    {
        if (!IsOpen || _list == null) return false;
        var chosen = _list.GetRecordAt(_list.SelectedIndex) as SortTypeClanRecord;
        _list.Tick();
        if (chosen == null) return false;
        Choose(chosen.ClanId);
        return true;
    }

    private void Choose(long clanId)
    {
        ClanId = clanId;
        Close();
        _chosen?.Show(clanId);
        _chosenLabel?.Text = ClanBanner.NameOf(clanId);
    }
}
