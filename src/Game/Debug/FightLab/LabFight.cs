using Client.Scenes.Fight;
using Plinth.Networking;

namespace Sixfold.Game.FightLab;

/// <summary>A fight on the plain board, stepped frame by frame. Otherwise it is the same as the fights that people play.</summary>
public sealed class LabFight
{
    /// <summary>The lab stops after this turn: two sides that never hurt each other and whose cards return to the deck would play for ever.</summary>
    public const int LastTurn = 30;
    public static readonly string Stopped = $"stopped after turn {LastTurn}";

    /// <summary>No command takes longer, unless it hangs.</summary>
    private const int MaxFrames = 10_000;

    private readonly StateStack _state = new();

    /// <summary>A clean world with the lab's cards. Any error that our code logs fails the run.</summary>
    public static Stage Begin(uint seed = 1, double step = 0.1)
    {
        var stage = new Stage(new() { Step = step, Seed = seed });
        LabCards.Load();
        LabTexts.Load();
        return stage;
    }

    /// <param name="stage">Several fights may share one.</param>
    /// <param name="settings">P1 is this client's side.</param>
    /// <param name="room">Where the other client is; null = there is none.</param>
    public LabFight(Stage stage, SettingData settings, IRoom? room = null)
    {
        Stage = stage;
        Model = FightWiring.New();
        Model.CommManager = new() { Room = room };
        Prepare(Model, settings);
        Commands.Executed += new RuleCheck(Fight).After;
        if (room != null) room.Called += Receive;
    }

    public Stage Stage { get; }
    public ModelFight Model { get; }
    public FightContext Fight => Model.Context;
    public CommandManager Commands => Fight.CommandManager!;

    /// <summary>Both sides have their decks, and nothing has happened yet.</summary>
    public static void Prepare(ModelFight model, SettingData settings)
    {
        model.Context.SetSettingData(settings);
        model.Context.SetPreemptiveIndex(settings.PreemptiveUserId == settings.P2!.UserId ? 1 : 0);
        model.Setup(settings);
        model.Context.Validate();
    }

    /// <summary>Two sides with the lab's deck, the first to move. They have the computer's settings: no hints, no waiting for a player.</summary>
    public static SettingData Settings(uint seed = 1, SettingData.DeckItem[]? deck1 = null, SettingData.DeckItem[]? deck2 = null)
    {
        var settings = new SettingData { PreemptiveUserId = 1, FightType = FightType.Training };
        settings.Players = [Side(1, seed, deck1), Side(2, seed + 1_000_003, deck2)];
        return settings;
    }

    public static bool IsTooLong(FightContext fight) => fight.TurnCount > LastTurn;
    /// <summary>Why the fight is over.</summary>
    public static string EndOf(FightContext fight) => IsTooLong(fight) ? Stopped : $"{fight.JudgeReason}";

    /// <summary>Runs a routine to its end, as many frames as it takes.</summary>
    public void Run(IEnumerator routine)
    {
        var ended = false;
        _state.Push(Marked(routine, () => ended = true));
        for (var frames = 0; !ended; frames++)
        {
            if (frames == MaxFrames) throw new InvalidOperationException($"{routine.GetType().Name} doesn't end");
            Tick();
            if (!ended) Stage.Frames();
        }
        if (Stage.TakeErrors() is { Length: > 0 } errors) throw new InvalidOperationException(errors);
    }

    public void Run(ICommand command) => Run(Commands.Run(command, _state));

    /// <summary>Passes a batch to the command manager, as the scene does, and executes what is queued.</summary>
    public void Issue(params ICommand?[] commands)
    {
        if (commands.Length > 0) Commands.SendAndEnqueueImmediate(commands);
        Execute();
    }

    /// <summary>Takes commands that every client issues itself, and executes them.</summary>
    public void Enqueue(params ICommand?[] commands)
    {
        Commands.Enqueue(commands);
        Execute();
    }

    public void Execute()
    {
        while (Commands.NextAccepted() is { } command) Run(command);
    }

    /// <summary>What the scene does once a frame.</summary>
    public void Tick()
    {
        var root = Model.RootTask!;
        root.OnEnterFrame();
        _state.Tick();
        root.Tick(Clock.Delta);
        root.OnLeaveFrame();
    }

    private void Receive(int from, string name, byte[] bytes)
    {
        if (name == nameof(Commands.NetRpcSendCommands)) Commands.NetRpcSendCommands(bytes);
    }

    private static SettingData.Player Side(long userId, uint seed, SettingData.DeckItem[]? deck) =>
        new() { UserId = userId, UserName = "P" + userId, RandSeed = seed, DeckItems = deck ?? LabCards.Deck };

    private static IEnumerator Marked(IEnumerator routine, Action ended)
    {
        yield return routine;
        ended();
    }
}
