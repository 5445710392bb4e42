using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>
/// The row of buttons that decides which cards a list shows: of which grade, owned ones or all, and whatever was chosen in the filter dialog.
/// The screen handles the taps and rebuilds its list after each change. In a layout: <c>Sieve use part=cardSieve</c>.
/// </summary>
public sealed class CardSieve : Component
{
    [Scene] private Button? _allGradeButton, _filterResetButton;
    [Scene] private Button[] _gradeButtons = [];
    [Scene] private Label? _toggleHasLabel;

    /// <summary>The dialog opens with its defaults.</summary>
    private bool _forceResetFilter = true;

    public CardFilter Filter { get; private set; } = new();
    /// <summary>The chosen grade; below 0: any.</summary>
    public int GradeFilter { get; private set; } = -1;
    public bool IsShowAll { get; private set; }

    public bool Lets(ModelCard card, long clanId = 0) => Filter.Lets(card, IsShowAll, clanId, GradeFilter, isShowPR: false);

    /// <summary>Choosing the active grade again shows all grades.</summary>
    public void ToggleGradeFilter(int grade)
    {
        SoundManager.PlayCommon("select");
        _forceResetFilter = false;
        Set(Filter, grade == GradeFilter ? -1 : grade);
    }

    public void ToggleAllOrHas()
    {
        SoundManager.PlayCommon("select");
        Show(!IsShowAll);
    }

    public void ShowAll() => Show(true);

    public void Forget()
    {
        SoundManager.PlayCommon("decide_small");
        _forceResetFilter = true;
        Set(new(), -1);
    }

    /// <summary>Only cards with this word.</summary>
    public void Seek(string word) => Set(new(Word: FilterHelper.Normalize(word)), GradeFilter);

    /// <summary>Opens the filter dialog.</summary>
    /// <param name="s">The screen's stack.</param>
    /// <param name="from">The screen.</param>
    /// <param name="changed">Called when the player has chosen something there.</param>
    public void PushStateAsk(StateStack s, IOpener from, Action changed) => s.Push(CoAsk(s, from, changed));

    private IEnumerator CoAsk(StateStack s, IOpener from, Action changed)
    {
        SoundManager.PlayCommon("select");
        var answer = LayerCardMenuFilter.Open(s, from, _forceResetFilter);
        _forceResetFilter = false;
        yield return null;
        if (CardFilter.Read(answer.Text) is not { } filter) yield break;
        Set(filter, filter.IsReset ? -1 : GradeFilter);
        changed();
    }

    /// <summary>Returns to the choices that a new visit starts with.</summary>
    public void Reset()
    {
        (_forceResetFilter, IsShowAll) = (true, false);
        Set(new(), -1);
    }

    protected override void OnCreate() => Set(Filter, GradeFilter);

    private void Show(bool all)
    {
        IsShowAll = all;
        Set(Filter, GradeFilter);
    }

    private void Set(CardFilter filter, int grade)
    {
        (Filter, GradeFilter) = (filter, grade);
        _allGradeButton?.Selected = grade < 0;
        foreach (var (i, button) in _gradeButtons.Index()) button.Selected = i == grade;
        _filterResetButton?.Interactable = filter.Filters || grade >= 0;
        _toggleHasLabel?.Text = GameData.GetLocalizedText(IsShowAll ? "CARDMENU_EDITOR_ALL" : "CARDMENU_EDITOR_OWNED");
    }
}
