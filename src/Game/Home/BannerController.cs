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

    private static StateStackResult Leave(StateStack s)
    {
        s.Pull();
        return StateStackResult.Yield;
    }
}

/// <summary>The banners of the tabs, page by page.</summary>
public sealed partial class HomeBannerController : BannerController
{
    public bool isSetupCompleted => NotBuilt.Answer(false);
}
