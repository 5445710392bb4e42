using Client.Scenes.Fight;
using Sixfold.Game.Boot;

namespace Sixfold.Game.FightLab;

/// <summary>
/// Plays fights through the scene "Fight" without a window, one after the other on the same scene: from the setup through the exit into the next.
/// The presentation of a fight never affects its outcome, so nothing is shown and nothing is saved.
/// </summary>
public sealed partial class SceneFights
{
    private readonly Stage _stage;
    private SceneFight? _scene;
    private int _repeatsBefore;
    private LayerNotice.Handle? _dialog;

    public SceneFights(Stage stage)
    {
        _stage = stage;
        Managers.Stand();
        // The managers load tables of their own.
        LabCards.Load();
        LabTexts.Load();
        LabMinds.Load();
        Director.BootUpFinished = Sheets.Unheard = true;
    }

    public SceneFight Scene => _scene!;
    /// <summary>A whole fight takes some hundred frames; after this many, the fight counts as hanging and its state is reported.</summary>
    public int MaxFrames { get; init; } = 100_000;
    public bool Saves { get; init; }
    /// <summary>Off: one tick a frame.</summary>
    public bool RunsOn { get; init; } = true;
    /// <summary>Called whenever the game would save.</summary>
    public Action? Saving { get; set; }
    /// <summary>Called when an online fight has reached a new turn.</summary>
    public Action<string>? Turned { get; set; }
    /// <summary>Where the last fight led; null while it is running.</summary>
    public SceneFight.ExitData? Exit { get; private set; }
    /// <summary>Presets of dialogs that a player would have had to answer.</summary>
    public List<string> Dialogs { get; } = [];
    public int Frames { get; private set; }
    /// <summary>The state of the fight, to find out why it hangs.</summary>
    public string Where => $"{Whereabouts.Text}, {Scene.Context.TurnProgress}, {Scene.CommandManager.Executing} waits for {Scene.CommandManager.WaitsFor}";
    /// <summary>How often the scene's main stack has ticked.</summary>
    public int Ticks => Frames + Scene.Repeats - _repeatsBefore;
    public int Abilities { get; private set; }
    public int Commands { get; private set; }

    /// <summary>Both sides are played by the computer.</summary>
    public static SettingData Settings(uint seed)
    {
        var settings = LabFight.Settings(seed);
        (settings.FightType, settings.AutoMode) = (FightType.Character, 2);
        return settings;
    }

    /// <summary>Plays until the fight has led to the next scene, or <paramref name="until"/> is true.</summary>
    public FightContext Play(SettingData settings, uint seed, Func<FightContext, bool>? until = null)
    {
        Begin(settings, seed);
        return GoOn(until);
    }

    public FightContext GoOn(Func<FightContext, bool>? until = null)
    {
        while (Exit == null && !LabFight.IsTooLong(Scene.Context) && until?.Invoke(Scene.Context) != true) Frame();
        return Scene.Context;
    }

    public void Frame()
    {
        if (Frames++ == MaxFrames) throw new InvalidOperationException($"The fight doesn't end: {Where}");
        _stage.Frames();
        AnswerDialog();
    }

    public void Begin(SettingData settings, uint seed)
    {
        ModelFight.SetSettingData(settings);
        (Exit, Frames, Abilities, Commands) = (null, 0, 0, 0);
        Dialogs.Clear();
        Chance.Decide.Reset(seed);
        if (_scene == null)
        {
            _scene = new SceneObject("Fight").Add<SceneFight>();
            (_scene.Shown, _scene.ShouldSave, _scene.RunsOn, _scene.Left) = (false, Saves, RunsOn, exit => Exit = exit);
            _scene.Saving += OnSaving;
        }
        else
        {
            _scene.OnLeave();
            _scene.Reset();
            _scene.Model = FightWiring.New();
            _scene.OnEnter();
        }

        _repeatsBefore = _scene.Repeats;
        _scene.CommandManager.Executed += Count;
    }

    private void Count(ICommand command)
    {
        Commands++;
        if (command is CommandFinalizeInvoke) Abilities++;
    }

    /// <summary>A dialog stops the scene until somebody presses its button.</summary>
    private void AnswerDialog()
    {
        if (SystemUI.NoticeLayer?.Handles.FirstOrDefault() is not { Focused: true, CloseReason: null } dialog) return;
        if (dialog != _dialog) Dialogs.Add(dialog.Caption != "" ? dialog.Caption : dialog.Description);
        _dialog = dialog;
        dialog.DoSelect(0);
    }
}
