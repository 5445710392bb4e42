using Client.Scenes.Menus;
using Plinth.Media.Middleware;

namespace Client.Scenes.FightResult;

/// <summary>OK is always in the same place. Buttons ignore taps for a moment after they appear, so that nobody skips anything in a hurry.</summary>
public sealed partial class LayerFightResultTop
{
    private const float DeafSeconds = 0.25f;

    private readonly Clicked<FightResultButtonId> _clicked = new();

    [Scene] private Button? _resultOkButton, _resultBackHomeButton, _resultLoseRetryButton, _resultBackDeckSelectButton, _resultRetryButton, _lessonsButton;

    private (int Type, long Id)? _wanted;
    private float _deaf;
    private bool _isWaiting;
    /// <summary>Nothing follows after the next buttons: a player who sees them has seen everything.</summary>
    private bool _isLast;

    private Dictionary<FightResultButtonId, Button?> Buttons => new()
    {
        [FightResultButtonId.OkButton] = _resultOkButton,
        [FightResultButtonId.BackHome] = _resultBackHomeButton,
        [FightResultButtonId.LoseRetry] = _resultLoseRetryButton,
        [FightResultButtonId.Lessons] = _lessonsButton,
        [FightResultButtonId.RankResultDeckSelect] = _resultBackDeckSelectButton,
        [FightResultButtonId.RankResultRetry] = _resultRetryButton,
    };

    /// <summary>Shows what a tapped reward is, once nothing moves any more.</summary>
    public void ShowItem(int type, long id)
    {
        if (_isWaiting) _wanted ??= (type, id);
        else Pace.Hurry();
    }

    [SceneCall] private void OnClickedButton(string name) => _clicked.Take(name, Interactable && _isWaiting && _deaf <= 0);

    /// <summary>Shows these buttons until one of them is tapped, and stores it in the model's ClickedId.</summary>
    private IEnumerator CoWaitForButton(StateStack s, params FightResultButtonId[] shown)
    {
        foreach (var (id, button) in Buttons) GameHelper.SetActive(button, shown.Contains(id));
        (_deaf, _isWaiting, _wanted) = (DeafSeconds, true, null);
        if (_isLast) ForgetResult();
        while (!shown.Contains(_clicked.Id))
        {
            if (_wanted is { } item) MenuStateDelegates.PushStateItemDetailCommonDisplay(s, this, new ModelItem(item.Type, item.Id, 1), isBlackFrame: true);
            else if (_clicked.Id == FightResultButtonId.FriendRequest) s.Push(StateRequestFriend_(s));
            _wanted = null;
            yield return null;
        }

        Model!.ClickedId = _clicked.Id;
        _isWaiting = false;
        SoundManager.PlayCommon(_clicked.Id == FightResultButtonId.OkButton ? "decide_big" : "decide_small");
        foreach (var button in Buttons.Values) GameHelper.SetActive(button, false);
    }
}
