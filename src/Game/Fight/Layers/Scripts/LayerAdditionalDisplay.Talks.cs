using System.Globalization;
using Client.DataModel.Tables;

namespace Client.Scenes.Fight;

/// <summary>
/// Chooses what the fighters of a story say at a point of the fight: the first talk in the table whose moment has come.
/// Each step of the script is said once per fight.
/// </summary>
public sealed partial class LayerAdditionalDisplay
{
    private const int Steps = 30;

    private readonly bool[] _stepPlayFlag = new bool[Steps];

    /// <summary>One has been chosen, and not yet begun.</summary>
    public bool IsTalkDue { get; private set; }
    /// <summary>Something is said while the fight goes on as usual.</summary>
    public bool IsTalkInPassing => Context?.IsStoryFight == true && !IsTalkDue && CurrentWaitType == AdditionalDisplayStep.WaitType.TimeAdvance;

    public AdditionalDisplayStep.SubStep? ReadStoryTalk(string progressId, List<StoryFightTalkRecord> talks) =>
        talks.Where((talk, index) => IsCandidate(talk, index, progressId)).FirstOrDefault(IsDue) is { } chosen ? CallTalkStep(chosen) : null;

    /// <summary>If it has already been said, no later one takes its place.</summary>
    public AdditionalDisplayStep.SubStep? CallTalkStep(StoryFightTalkRecord talk)
    {
        _mainStepIndex = talk.StoryCount;
        if (_stepPlayFlag.SafeGetElementAt(talk.StoryCount) || Step?.SubSteps.FirstOrDefault() is not { } first) return null;
        if (talk.StoryCount < Steps) _stepPlayFlag[talk.StoryCount] = true;
        return first;
    }

    private bool IsCandidate(StoryFightTalkRecord talk, int index, string progressId) =>
        talk.StartPhase == progressId && IsSpeaker(talk) && IsTurnOf(talk.Target) && IsTurn(talk.Turn)
        && (talk.Flag == -1 ? !_stepPlayFlag.SafeGetElementAt(index) : _stepPlayFlag.SafeGetElementAt(talk.Flag));

    /// <summary>Some fighters say other things, or say them only in some of their clothes.</summary>
    private bool IsSpeaker(StoryFightTalkRecord talk)
    {
        if (talk.CharId == 0) return true;
        var skin = Context!.P1.Settings?.SkinId ?? 0;
        var isListed = talk.CheckSkinNo.Split(',')
            .Any(number => long.TryParse(number, CultureInfo.InvariantCulture, out var n) && skin == talk.CharId * 100L + n);
        return skin / 100 == talk.CharId && isListed == talk.OnlySkin;
    }

    private bool IsTurnOf(string target) => target switch
    {
        "Both" => true,
        "Player" => Context!.TurnPlayer.IsOwner,
        "Oppo" => !Context!.TurnPlayer.IsOwner,
        _ => false,
    };

    /// <summary>3 means the third turn, 103 that one and all later ones.</summary>
    private bool IsTurn(long turn) => turn == 0 || Context!.TurnCount == turn || turn > 100 && Context.TurnCount >= turn % 100;

    private bool IsDue(StoryFightTalkRecord talk)
    {
        if (talk.Type == "None") return true;
        var player = talk.TypeTarget == "Player" ? Context!.P1 : Context!.P2;
        return player.Damage >= talk.Damage && Moments.TryGetValue(talk.Type, out var isMoment) && isMoment(this, player, talk);
    }
}
