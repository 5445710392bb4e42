using Plinth.Media.Middleware;
using ButtonId = Client.Scenes.Menus.LayerCardMenuCustomFilterButtonId;

namespace Client.Scenes.Menus;

public enum LayerCardMenuCustomFilterButtonId { None, AllDateCondition, Close, Reset, Decide }

/// <summary>Asks for the months from which to show decks on the board, and for a word.</summary>
public sealed class LayerCardMenuCustomFilter : LayerMenuButtonsDialog<LayerCardMenuCustomFilterButtonId>
{
    /// <summary>Year and month of the start, then of the end.</summary>
    [Scene] private Dropdown[] _dateConditionDropdowns = [];
    /// <summary>Lit while all months are chosen.</summary>
    [Scene] private SceneObject? _allMonthsLight;
    [Scene] private TextField? _inputField;

    private MonthRange _decided, _range;
    private string _decidedWord = "", _word = "";
    private bool _isDrawing;

    private static DateTime Now => Director.CurrentTime;

    protected override void OnCreate()
    {
        base.OnCreate();
        if (_inputField != null) _inputField.Limit = MenuDefines.WordSearchCharacterLimit;
    }

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="forceReset">The dialog starts with all months again.</param>
    public static Answer Open(StateStack s, IOpener from, bool forceReset) =>
        WayIn.Dialog<LayerCardMenuCustomFilter>(s, from, "CardMenu_CustomFilter", forceReset);

    /// <param name="argv">The third one says whether to start with all months again.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        CloseId = DialogButtonId.Button1;
        if (argv.SafeGetElementAt(2) is not false) (_decided, _decidedWord) = (MonthRange.Whole(Now), "");
        (_range, _word) = (_decided, _decidedWord);
        string[] years = [.. Enumerable.Range(MenuDefines.DateConditionFilterDefaultStartYear, Now.Year - MenuDefines.DateConditionFilterDefaultStartYear + 1)
            .Select(year => $"{year}")];
        string[] months = [.. Enumerable.Range(1, 12).Select(month => $"{month}")];
        _isDrawing = true;
        foreach (var (i, list) in _dateConditionDropdowns.Index()) list.Options = [.. i % 2 == 0 ? years : months];
        Draw();
        Open();
    }

    [SceneCall] private void OnWordChanged(string word) => _word = word;
    [SceneCall] private void OnStartChanged(int value) => OnDateConditionDropdownValueChanged(startChanged: true);
    [SceneCall] private void OnEndChanged(int value) => OnDateConditionDropdownValueChanged(startChanged: false);

    protected override StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case ButtonId.AllDateCondition:
                SoundManager.PlayCommon("select");
                Change(MonthRange.Whole(Now), _word);
                break;
            case ButtonId.Reset:
                SoundManager.PlayCommon("decide_small");
                Change(MonthRange.Whole(Now), "");
                break;
            case ButtonId.Close:
                SoundManager.PlayCommon("cancel");
                Close(s);
                break;
            case ButtonId.Decide:
                SoundManager.PlayCommon("decide_small");
                if (Result != null) Result.ResultInputDialogText = _range.Write(_range == MonthRange.Whole(Now), FilterHelper.Normalize(_word));
                (_decided, _decidedWord) = (_range, _word);
                Close(s);
                break;
        }

        return StateStackResult.Yield;
    }

    private void OnDateConditionDropdownValueChanged(bool startChanged)
    {
        if (_isDrawing || _dateConditionDropdowns is not [var startYear, var startMonth, var endYear, var endMonth]) return;
        var first = MenuDefines.DateConditionFilterDefaultStartYear;
        Change(new MonthRange(first + startYear.Value, startMonth.Value + 1, first + endYear.Value, endMonth.Value + 1).Adjust(startChanged, Now), _word);
    }

    private void Change(MonthRange range, string word)
    {
        (_range, _word) = (range, word);
        Draw();
    }

    /// <summary>Dropdowns also report values that are set here, as if the player had chosen them, while the others still show the old range.</summary>
    private void Draw()
    {
        _isDrawing = true;
        var first = MenuDefines.DateConditionFilterDefaultStartYear;
        int[] places = [_range.StartYear - first, _range.StartMonth - 1, _range.EndYear - first, _range.EndMonth - 1];
        foreach (var (list, place) in _dateConditionDropdowns.Zip(places)) list.Value = place;
        GameHelper.SetActive(_allMonthsLight, _range == MonthRange.Whole(Now));
        if (_inputField != null) _inputField.Text = _word;
        _isDrawing = false;
    }
}
