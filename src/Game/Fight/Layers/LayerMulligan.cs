namespace Client.Scenes.Fight;

/// <summary>Asks a player which cards of the first hand go back. Until it can be seen, the hand stays as it is.</summary>
public sealed partial class LayerMulligan : SceneLayer<ModelFight>
{
    /// <summary>There once the exit code isn't 0.</summary>
    public CommandMulligan MulliganCommand { get; private set; } = new();

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        SetModel(argv![0] as ModelFight);
        MulliganCommand = FightUtil.EmptyMulligan((PlayerContext)argv[1]!);
        ExitCode = NotBuilt.Answer(1);
    }
}
