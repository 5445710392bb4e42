using Plinth.Media.Middleware;
using ButtonId = Client.Scenes.Menus.LayerCardMenuFilterButtonId;

namespace Client.Scenes.Menus;

public enum LayerCardMenuFilterButtonId
{
    None, AllRarity, RarityFS, RarityC, RarityR, RarityRR, RarityRRR, RegularOrSp, Regular, Sp, AllPower, Close, Reset, Decide,
}

/// <summary>Asks which cards to show. It filters nothing itself: the answer is a <see cref="CardFilter"/>, or nothing.</summary>
public sealed class LayerCardMenuFilter : LayerMenuButtonsDialog<LayerCardMenuFilterButtonId>
{
    private const int MaxPowerValue = 13000, MinPowerValue = 3000, PowerValueInterval = 1000;
    private const int AllRarities = 31, AtLeast = 0, AtMost = 2;
    private static readonly int[] Powers = [.. Enumerable.Range(0, (MaxPowerValue - MinPowerValue) / PowerValueInterval + 1)
        .Select(i => MaxPowerValue - i * PowerValueInterval)];
    private static readonly Choice Everything = new(0, 0, Powers.Length - 1, AtLeast, "");

    /// <summary>The rarities as bits, the print, and the positions of power and comparison in their lists.</summary>
    private readonly record struct Choice(int RarityFilter, int RegularOrSpFilter, int ValueIndex, int OperatorIndex, string Word)
    {
        /// <summary>Neither "at least" the lowest power nor "at most" the highest one leaves anything out.</summary>
        public bool FilteredPower => (ValueIndex, OperatorIndex) != (Powers.Length - 1, AtLeast) && (ValueIndex, OperatorIndex) != (0, AtMost);
    }

    // The lights of the current choices. The first one of each row stands for all.
    [Scene] private SceneObject[] _rarityLights = [], _printLights = [];
    [Scene] private SceneObject? _allPowerLight;
    [Scene] private Dropdown? _power, _comparison;
    [Scene] private TextField? _inputField;

    private Choice _decided = Everything, _choice = Everything;
    private bool _isReset, _isDrawing;

    protected override void OnCreate()
    {
        base.OnCreate();
        if (_inputField != null) _inputField.Limit = MenuDefines.WordSearchCharacterLimit;
        if (_power != null) _power.Options = [.. Powers.Select(power => $"{power}")];
        if (_comparison != null)
            _comparison.Options = [.. new[] { "GREATER", "EQUAL", "LESS" }.Select(word => GameData.GetLocalizedText("CARDMENU_FILTER_POWER_" + word))];
    }

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="forceReset">The dialog opens with its defaults instead of the last choices.</param>
    public static Answer Open(StateStack s, IOpener from, bool forceReset) =>
        WayIn.Dialog<LayerCardMenuFilter>(s, from, "CardMenu_Filter", new FilterArgv(forceReset));

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        CloseId = DialogButtonId.Button1;
        if (argv.SafeGetElementAt(2) is not FilterArgv { ForceReset: false }) _decided = Everything;
        (_choice, _isReset) = (_decided, false);
        Draw();
        Open();
    }

    [SceneCall] private void OnValueChanged(int value) => Change(_choice with { ValueIndex = value });
    [SceneCall] private void OnOperatorChanged(int value) => Change(_choice with { OperatorIndex = value });
    [SceneCall] private void OnWordChanged(string word) => Change(_choice with { Word = word });

    protected override StateStackResult StateIdle_(StateStack s)
    {
        var id = Clicked.Id;
        switch (id)
        {
            case ButtonId.None:
                break;
            case ButtonId.Close:
                SoundManager.PlayCommon("cancel");
                Close(s);
                break;
            case ButtonId.Decide:
                SoundManager.PlayCommon("decide_small");
                if (Result != null) Result.ResultInputDialogText = Answer().Write();
                _decided = _choice;
                Close(s);
                break;
            case ButtonId.Reset:
                SoundManager.PlayCommon("decide_small");
                _isReset = true;
                Change(Everything);
                break;
            default:
                SoundManager.PlayCommon("select");
                Change(Press(id));
                break;
        }

        return StateStackResult.Yield;
    }

    private Choice Press(LayerCardMenuFilterButtonId id) => id switch
    {
        ButtonId.AllRarity => _choice with { RarityFilter = 0 },
        // All rarities together are the same as none.
        >= ButtonId.RarityFS and <= ButtonId.RarityRRR =>
            _choice with { RarityFilter = (_choice.RarityFilter ^ (1 << (id - ButtonId.RarityFS))) % AllRarities },
        ButtonId.RegularOrSp => _choice with { RegularOrSpFilter = 0 },
        // Once a print is chosen, either button switches to the other print: only the button for all leads back.
        ButtonId.Regular or ButtonId.Sp =>
            _choice with { RegularOrSpFilter = _choice.RegularOrSpFilter == 0 ? id - ButtonId.RegularOrSp : _choice.RegularOrSpFilter ^ 3 },
        _ => _choice with { ValueIndex = Everything.ValueIndex, OperatorIndex = Everything.OperatorIndex },
    };

    private CardFilter Answer() => new(
        _choice.RarityFilter, _choice.RegularOrSpFilter, _choice.FilteredPower, Powers[_choice.ValueIndex], _choice.OperatorIndex,
        FilterHelper.Normalize(_choice.Word), _isReset);

    private void Change(Choice choice)
    {
        if (_isDrawing) return;
        _choice = choice;
        Draw();
    }

    /// <summary>Dropdowns also report values that are set here, as if the player had chosen them.</summary>
    private void Draw()
    {
        _isDrawing = true;
        SetFilterButton_(_rarityLights, _choice.RarityFilter);
        SetFilterButton_(_printLights, _choice.RegularOrSpFilter);
        GameHelper.SetActive(_allPowerLight, !_choice.FilteredPower);
        if (_power != null) _power.Value = _choice.ValueIndex;
        if (_comparison != null) _comparison.Value = _choice.OperatorIndex;
        if (_inputField != null && _inputField.Text != _choice.Word) _inputField.Text = _choice.Word;
        _isDrawing = false;
    }

    private static void SetFilterButton_(SceneObject[] lights, int bits)
    {
        foreach (var (i, light) in lights.Index()) GameHelper.SetActive(light, i == 0 ? bits == 0 : (bits >> (i - 1) & 1) == 1);
    }
}
