using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>Shows banners and answers touches on them. Each kind derives one.</summary>
public partial class BannerController : Component
{
    public enum BannerControllerButtonId { None, Prev, Next, Select }

    /// <summary>Banners of the tables instead of the server's.</summary>
    [Scene] public bool UseLocalData;

    public StateStack Fsm { get; } = new();
    public TextureMap BannerMap { get; } = new();
    public int SelectedBannerIndex { get; protected set; }
    public BannerControllerButtonId ClickedId { get; set; }

    /// <summary>What the table offers this player now.</summary>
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

    protected virtual StateStackResult StateSelect(StateStack s) => Leave(s);
    protected virtual StateStackResult StatePrevPage(StateStack s) => Leave(s);
    protected virtual StateStackResult StateNextPage(StateStack s) => Leave(s);

    protected virtual StateStackResult StateIdle(StateStack s)
    {
        switch (ClickedId)
        {
            case BannerControllerButtonId.Prev: s.Push(StatePrevPage); break;
            case BannerControllerButtonId.Next: s.Push(StateNextPage); break;
            case BannerControllerButtonId.Select:
                OnSelected();
                s.Push(StateSelect);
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

    private static StateStackResult Leave(StateStack s)
    {
        s.Pull();
        return StateStackResult.Yield;
    }
}
