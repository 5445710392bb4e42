using Plinth.AssetBundles;
using Plinth.Media.Middleware;

namespace Client.Scenes.DebugMenu;

/// <summary>All downloaded cue sheets. The selected one opens to the right.</summary>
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
        _viewer!.SetRecords(AssetBundleManager.Catalog.Keys
            .Where(key => key.StartsWith(Folder, StringComparison.Ordinal) && key.EndsWith(Ending, StringComparison.Ordinal))
            .Select(key => key[Folder.Length..^Ending.Length]).Order(StringComparer.Ordinal));
        return base.SqStateInit_(s);
    }

    protected override StateStackResult SqStateIdle_(StateStack s)
    {
        if (Clicked.Id == ViewerButtonId.Exit) Leave();
        else if (_viewer!.SelectedSheetName != "") s.Push(CoOpenSheet(s));
        else _viewer.Tick();
        return StateStackResult.Yield;
    }

    private void Leave()
    {
        _viewer!.ClearRecords();
        CueManager.RestoreSnapshot(_before);
        PullLayer();
    }

    private IEnumerator CoOpenSheet(StateStack s)
    {
        SeListLayer = null;
        SharedStateDelegates.PushStateLoadUnseenScreen(s, "scenes/debugmenu", "DebugMenu_SeList", screen => SeListLayer = screen as LayerSeList);
        yield return null;
        // Without the second screen, this one stays.
        if (SeListLayer != null)
        {
            SeListLayer.Show(Model, _viewer!.SelectedSheetName);
            GameHelper.SetActive(SeListLayer, true);
            yield return CoSlide(opens: true);
            PushLayer(SeListLayer);
            yield return null;
            // The second screen has closed, and is shown once more while it slides out.
            GameHelper.SetActive(SeListLayer, true);
            yield return CoSlide(opens: false);
            GameHelper.SetActive(SeListLayer, false);
        }

        _viewer!.ResetSelectedSheetName();
        if (SeListLayer?.ExitCode == LayerSeList.ToTheWorkshop) Leave();
    }

    private IEnumerator CoSlide(bool opens)
    {
        for (var gone = 0f; gone < 1;)
        {
            gone = MathF.Min(1, gone + Dt * SlidesASecond);
            var t = opens ? gone : 1 - gone;
            LeaveTransition(t);
            SeListLayer!.EnterTransition(t);
            yield return null;
        }
    }
}
