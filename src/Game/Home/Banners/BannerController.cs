using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>Shows banners and reacts to touches on them. Each kind of banner has its own derived class.</summary>
public partial class BannerController : Component
{
    public enum BannerControllerButtonId { None, Prev, Next, Select }

    /// <summary>Shows banners of the tables instead of the server's.</summary>
    [Scene] public bool UseLocalData;

    public StateStack Fsm { get; } = new();
    public TextureMap BannerMap { get; } = new();
    public int SelectedBannerIndex { get; protected set; }
    public BannerControllerButtonId ClickedId { get; set; }

    /// <summary>The table's current banners for this player.</summary>
    public static IEnumerable<DataModel.Tables.BannerRecord> LocalBanners(BannerCategory category)
    {
        var (now, grade) = (Director.CurrentTime, Server.Common.gv.Instance?.My?.Fg ?? 0);
        return from row in GameData.BannerTable?.Records ?? []
               where row.Category == (long)category && row.VisibleFG <= grade && Periods.Date(row.StartDate) <= now
               where Periods.Date(row.EndDate) is { } end && (end == DateTime.MinValue || end > now)
               select row;
    }

    public virtual void OnSelected() { }
    public virtual void Tick(Dictionary<int, Gesture> gestures) => Fsm.Tick();

    /// <summary>Runs while a banner opens; only afterwards can another one be touched.</summary>
    protected virtual IEnumerator StateSelect(StateStack s) => CoNothing();
    protected virtual IEnumerator StatePrevPage(StateStack s) => CoNothing();
    protected virtual IEnumerator StateNextPage(StateStack s) => CoNothing();

    protected virtual StateStackResult StateIdle(StateStack s)
    {
        switch (ClickedId)
        {
            case BannerControllerButtonId.Prev: s.Push(StatePrevPage(s)); break;
            case BannerControllerButtonId.Next: s.Push(StateNextPage(s)); break;
            case BannerControllerButtonId.Select:
                OnSelected();
                s.Push(StateSelect(s));
                break;
        }

        return StateStackResult.Yield;
    }

    protected override void OnDestroyed()
    {
        BannerMap.Clear();
        Fsm.Term();
    }

    [SceneCall]
    private void OnClickedButton(string name)
    {
        if (ClickedId == BannerControllerButtonId.None) ClickedId = ModelMenuBase.ConvertStringToEnum<BannerControllerButtonId>(name);
    }

    private static IEnumerator CoNothing()
    {
        yield break;
    }
}
