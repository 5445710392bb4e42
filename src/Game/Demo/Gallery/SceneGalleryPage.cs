using Client.Scenes.Menus;

namespace Sixfold.Game.Demo.Gallery;

/// <summary>A page from the server that shows everything pages can contain.</summary>
public sealed class SceneGalleryPage : SceneFrame<SceneModel>
{
    [Scene] private WebViewWrapper? _page;

    protected override void OnStart()
    {
        base.OnStart();
        Fsm.Push(SqStateShow);
        _page!.Initialize(Fsm, 0, null, null, WebViewHelper.WebView.OthersType);
    }

    private StateStackResult SqStateShow(StateStack s)
    {
        _page!.SetVisibility(true);
        s.Pull();
        return StateStackResult.Yield;
    }
}
