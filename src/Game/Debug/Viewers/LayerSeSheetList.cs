using Plinth.AssetBundles;
using Plinth.Media.Middleware;

namespace Client.Scenes.DebugMenu;

/// <summary>All downloaded cue sheets. One of them opens to the right.</summary>
public sealed class LayerSeSheetList : LayerViewer
{
    private const string Folder = "atom/", Ending = ".acb";
    private const float Away = -640, SlidesASecond = 10;

    [Scene] private SeSheetViewer? _viewer;
    [Scene] private Transform? _panelTransform;
    private CueMap? _before;

    public LayerSeList? SeListLayer { get; private set; }

    public void EnterTransition(float t) => _panelTransform!.AnchoredPosition = _panelTransform.AnchoredPosition with { X = float.Lerp(Away, 0, t) };
    public void LeaveTransition(float t) => EnterTransition(1 - t);

    protected override StateStackResult SqStateInit_(StateStack s)
    {
        _before = CueManager.TakeSnapshot();
        _viewer!.SetRecords(AssetBundleManager.Catalog.Keys.Where(key => key.StartsWith(Folder, StringComparison.Ordinal) && key.EndsWith(Ending, StringComparison.Ordinal))
            .Select(key => key[Folder.Length..^Ending.Length]).Order(StringComparer.Ordinal));
        return base.SqStateInit_(s);
    }

    protected override StateStackResult SqStateIdle_(StateStack s)
    {
        if (Clicked.Id == ViewerButtonId.Exit)
        {
            _viewer!.ClearRecords();
            CueManager.RestoreSnapshot(_before);
            PullLayer();
        }
        else if (_viewer!.SelectedSheetName != "") s.Push(SqStateOpenSheet_);
        else _viewer.Tick();
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateOpenSheet_(StateStack s)
    {
        switch (s.Phase)
        {
            case 0:
                (s.Phase, SeListLayer) = (1, null);
                SharedStateDelegates.PushStateLoadUnseenScreen(s, "scenes/debugmenu", "DebugMenu_SeList", screen => SeListLayer = screen as LayerSeList);
                break;
            // Without the second screen one stays here.
            case 1 when SeListLayer == null:
                s.Phase = 9;
                break;
            case 1:
                SeListLayer.Initialize([Model, _viewer!.SelectedSheetName]);
                GameHelper.SetActive(SeListLayer, true);
                s.Phase = 2;
                break;
            case 2 when Slide(s, opens: true):
                s.Phase = 3;
                PushLayer(SeListLayer);
                break;
            // It has left, and is seen once more on its way out.
            case 3:
                GameHelper.SetActive(SeListLayer, true);
                if (Slide(s, opens: false)) s.Phase = 9;
                break;
            case 9:
                GameHelper.SetActive(SeListLayer, false);
                _viewer!.ResetSelectedSheetName();
                s.Pull();
                if (SeListLayer?.ExitCode == LayerSeList.ToTheWorkshop) Clicked.Take(ViewerButtonId.Exit);
                return StateStackResult.Continue;
        }

        return StateStackResult.Yield;
    }

    /// <summary>True at the end.</summary>
    private bool Slide(StateStack s, bool opens)
    {
        s.Delta = MathF.Min(1, s.Delta + Dt * SlidesASecond);
        var t = opens ? s.Delta : 1 - s.Delta;
        LeaveTransition(t);
        SeListLayer!.EnterTransition(t);
        if (s.Delta < 1) return false;
        s.Delta = 0;
        return true;
    }
}
