using Client.DataModel.Tables;

namespace Client.Scenes.Fight.AI;

/// <summary>
/// Loads the computer's graphs, gives each player a mind, and runs the graphs of abilities on request. One per fight.
/// All its work is pushed onto the caller's stack; the caller continues when it has ended.
/// </summary>
public sealed partial class AIManager : Component
{
    public const int TargetFps = 60;
    public const float AIFrameTimeRatio = 0.3f;

    /// <summary>How long thinking may take in each frame.</summary>
    public static readonly float AIFrameSeconds = AIFrameTimeRatio * (1f / TargetFps);

    public const string AssetBundleNameOfPhaseAI = "ai/fight", AssetBundleNameOfAbilityAI = "ai/fight";
    /// <summary>For decks without a mind of their own.</summary>
    public const string DefaultPhaseAI = "phaseai0000";

    /// <summary>Minds that a tool supplies, by name; they take precedence over those in bundles.</summary>
    public static Dictionary<string, string> Texts { get; } = [];
    /// <summary>The minds that a tool gives P1 and P2 instead of their decks', by name. "" = none.</summary>
    public static string[] Chosen { get; set; } = [];

    private static long _frame;
    private static double _spent;

    private readonly List<AIPhaseController> _phaseMinds = [];

    [Scene] public Transform? RootPhaseAI, RootAbilityAI, RootPartsAI;
    /// <summary>Templates by name, and copies of them that wait for the next run.</summary>
    [Scene] public ObjectPool ObjectPool { get; set; } = new();

    static AIManager()
    {
        Assets.Reader("graph", static (name, stream) => MindTemplate.Make(name, new StreamReader(stream).ReadToEnd()));
        World.Resetting += () =>
        {
            (_frame, Chosen) = (0, []);
            Texts.Clear();
        };
    }

    public static string DefaultAbilityAI => GameData.AbilityIdToAbilityAIAssetName(0);

    /// <summary>
    /// Steps the running graphs within what is left of this frame's budget; a graph keeps running while it waits for another.
    /// True while one of them can continue in this frame, or has ended and its result waits to be read.
    /// </summary>
    public static bool Think()
    {
        if (AIState.Playing.Count == 0) return false;
        if (_frame != Clock.Frame) (_frame, _spent) = (Clock.Frame, 0);
        var began = Loop.Host.SinceStart;
        double Spent() => _spent + Loop.Host.SinceStart - began;
        for (var went = true; went;)
        {
            went = false;
            // By index, since steps start and end other graphs.
            for (var i = 0; i < AIState.Playing.Count && Spent() <= AIFrameSeconds; i++)
            {
                if (!AIState.Playing[i].CanStep) continue;
                AIState.Playing[i].Step();
                went = true;
            }
        }
        _spent = Spent();
        return AIState.Playing.Any(state => state.IsEndAI || _spent <= AIFrameSeconds && state.CanStep);
    }

    /// <summary>The mind set for the deck, or else its clan's.</summary>
    public static string PlayerToPhaseAIAssetName(SettingData.Player player) =>
        $"phaseai{(GameData.DeckTable?[player.DeckId] is DeckRecord { AIAssetName: not 0 } deck ? deck.AIAssetName : (int)player.ClanId * 100):D4}";

    /// <summary>
    /// Both players get one, since auto mode plays the local player's turns. A mind that can't be loaded is replaced by the default.
    /// The previous fight's minds return to the pool.
    /// </summary>
    public void CreatePhaseAI(FightContext context)
    {
        foreach (var former in _phaseMinds) ObjectPool.DelObject(former.Object);
        _phaseMinds.Clear();
        foreach (var player in context.Players)
        {
            var name = NameOf(context, player.Index);
            var mind = name == "" ? null : ObjectPool.NewObjectAsComponent<AIPhaseController>(ObjectPool.ContainsPrefab(name) ? name : DefaultPhaseAI);
            player.SetPhaseAI(mind);
            if (mind == null) continue;
            GameHelper.SetActive(mind, true);
            GameHelper.SetParentAndResetSRT(mind.Transform, RootPhaseAI);
            mind.SetManager(this);
            _phaseMinds.Add(mind);
        }
    }

    private static string NameOf(FightContext context, int index) =>
        Chosen.ElementAtOrDefault(index) ?? (index == 1 ? OpponentMind(context.Settings!) : null) ?? PlayerToPhaseAIAssetName(context.Settings!.Players[index]);

    /// <summary>Early opponents may get a simpler mind than their deck's.</summary>
    internal static string? OpponentMind(SettingData settings)
    {
        var mind = settings.FightType switch
        {
            FightType.Story => GameData.MainStoryDataTable?[settings.FightId]?.Mind ?? 0,
            FightType.Character => GameData.CharacterFightDeckTable?[settings.P2!.UserId]?.Mind ?? 0,
            _ => 0,
        };
        return mind == 0 ? null : $"phaseai{mind:D4}";
    }
}
