using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Pictures that explain the game, side by side: buttons or a swipe turn the pages. No button of the fight leads here.</summary>
public sealed class LayerTips : LayerFightBase
{
    public enum LayerFightTipsButtonId
    {
        None = 0, SelectPrevPage = 302, SelectNextPage = 303,
    }

    private const float TurnSeconds = 0.25f, Pull = 80;

    [Scene] private Group? _canvas;
    /// <summary>Holds all pictures; its middle is that of the first one.</summary>
    [Scene] private Transform? _row;
    [Scene] private RawImage[] _tips = [];
    [Scene] private Label? _pageLabel;
    [Scene] private Button? _selectPrevPage, _selectNextPage;
    private readonly Clicked<LayerFightTipsButtonId> _clicked = new();
    private float _pulled;

    /// <summary>Counts from 0.</summary>
    public int CurrentPage { get; private set; }

    private float Pitch => _tips.Length > 1 ? _tips[1].Transform.AnchoredPosition.X - _tips[0].Transform.AnchoredPosition.X : 0;

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        if (_canvas != null) _canvas.Alpha = 1;
        (CurrentPage, _pulled) = (0, 0);
        Place(0);
        ShowPage();
        GameHelper.SetActive(this, true);
        Fsm.Init(SqStateIdle);
    }

    public override void Reset()
    {
        base.Reset();
        GameHelper.SetActive(this, false);
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _clicked.Clear();
    }

    [SceneCall] private void OnClickedButton(string name) => _clicked.Take(name);

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (Model!.SelectedMenuButtonId == MenuButtonId.Exit)
        {
            Model.SetFocusLayer(null);
            PullLayer();
        }
        else if (_clicked.Id != LayerFightTipsButtonId.None)
        {
            s.Push(CoTurn(_clicked.Id == LayerFightTipsButtonId.SelectNextPage ? 1 : -1));
        }
        else if (IsTouching && IsDragging)
        {
            _pulled = Gesture!.TargetP1.X - Gesture.TargetP0.X;
            Place(_pulled);
        }
        else if (!IsTouching && _pulled != 0)
        {
            s.Push(CoTurn(_pulled < -Pull ? 1 : _pulled > Pull ? -1 : 0));
        }

        return StateStackResult.Yield;
    }

    /// <summary>Starts from where the finger has left the row. At the ends the row comes back.</summary>
    private IEnumerator CoTurn(int pages)
    {
        var from = _pulled - CurrentPage * Pitch;
        var next = Math.Clamp(CurrentPage + pages, 0, _tips.Length - 1);
        if (next != CurrentPage) SoundManager.PlayCommon("swipe");
        (CurrentPage, _pulled) = (next, 0);
        for (var t = 0f; t < 1;)
        {
            t = Math.Min(1, t + Dt / TurnSeconds);
            var rest = (1 - t) * (1 - t);
            Place((from + CurrentPage * Pitch) * rest);
            yield return null;
        }

        ShowPage();
    }

    private void Place(float offset)
    {
        if (_row != null) _row.AnchoredPosition = _row.AnchoredPosition with { X = offset - CurrentPage * Pitch };
    }

    private void ShowPage()
    {
        if (_pageLabel != null) _pageLabel.Text = $"{CurrentPage + 1} / {_tips.Length}";
        if (_selectPrevPage != null) _selectPrevPage.Interactable = CurrentPage > 0;
        if (_selectNextPage != null) _selectNextPage.Interactable = CurrentPage < _tips.Length - 1;
    }
}
