namespace Client.Scenes.Title;

public sealed class TipsInfo
{
    [Scene] public Texture? ImageTexture;
    /// <summary>Ids of texts.</summary>
    [Scene] public string Title = "", Body = "";
}

/// <summary>Something to read while everything arrives: the next page comes after ten seconds, or at a tap.</summary>
public sealed class FirstDataDownloadTipsController : Component
{
    private const float WaitSeconds = 10, FadeSeconds = 0.25f;

    private readonly StateStack _state = new();
    private bool _goNext;

    [Scene] public List<TipsInfo> TipsList = [];
    [Scene] private RawImage? _tipsImage;
    [Scene] private Label? _titleLabel, _bodyLabel;
    [Scene] private Group? _page;

    [SceneCall] public void OnClickedNextButton() => _goNext = true;

    protected override void OnStart() => _state.Init(CoMain());
    protected override void OnFrame() => _state.Tick();

    private IEnumerator CoMain()
    {
        for (var i = 0; TipsList.Count > 0; i++)
        {
            Setup(TipsList[i % TipsList.Count]);
            yield return CoFade(1);
            _goNext = false;
            for (var seconds = 0f; seconds < WaitSeconds && !_goNext; seconds += Director.RealTime) yield return null;
            yield return CoFade(-1);
        }
    }

    private void Setup(TipsInfo info)
    {
        _tipsImage?.Texture = info.ImageTexture;
        _titleLabel?.Text = GameData.GetLocalizedText(info.Title);
        _bodyLabel?.Text = GameData.GetLocalizedText(info.Body);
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
