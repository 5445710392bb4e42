namespace Client.Scenes.Title;

/// <summary>Something to read during the download: the next page comes after ten seconds, or at a tap.</summary>
public sealed class FirstDataDownloadTipsController : Component
{
    private const float WaitSeconds = 10, FadeSeconds = 0.25f;

    private readonly StateStack _state = new();
    private bool _goNext;

    [Scene] public List<TipsInfo> TipsList = [];
    [Scene] private UITitleFirstDataDownloadTips? _tips;
    [Scene] private Group? _page;

    [SceneCall] public void OnClickedNextButton() => _goNext = true;

    protected override void OnStart() => _state.Init(CoMain());
    protected override void OnFrame() => _state.Tick();

    private IEnumerator CoMain()
    {
        for (var i = 0; TipsList.Count > 0; i++)
        {
            _tips?.Setup(TipsList[i % TipsList.Count]);
            yield return CoFade(1);
            _goNext = false;
            for (var seconds = 0f; seconds < WaitSeconds && !_goNext; seconds += Director.RealTime) yield return null;
            yield return CoFade(-1);
        }
    }

    private IEnumerator CoFade(int direction)
    {
        for (var way = 0f; way < 1;)
        {
            way = Math.Min(1, way + Director.RealTime / FadeSeconds);
            _page?.Alpha = direction > 0 ? way : 1 - way;
            yield return null;
        }
    }
}
