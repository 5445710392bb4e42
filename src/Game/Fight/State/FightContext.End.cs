namespace Client.Scenes.Fight;

/// <summary>How the fight ends. The first judgement and the first error stay.</summary>
public sealed partial class FightContext
{
    public bool HasJudged { get; private set; }
    /// <summary>1 = the player who moved first wins, -1 = the other one, 0 = a draw.</summary>
    public int Judgement { get; private set; }
    public JudgeReason JudgeReason { get; private set; }
    public bool Finished { get; private set; }
    public FightErrorCode ErrorCode { get; private set; }
    public string ErrorDialogPreset { get; private set; } = "";

    public bool HasErrorOccurred => ErrorCode != FightErrorCode.None;
    /// <summary>The judgement as the owner sees it.</summary>
    public int SubjectiveJudgement => !HasJudged ? 0 : P1.PreemptiveId == 0 ? Math.Sign(Judgement) : -Math.Sign(Judgement);
    public bool IsWinner => SubjectiveJudgement > 0;
    public bool IsLoser => SubjectiveJudgement < 0;
    public bool IsDrawFight => HasJudged && SubjectiveJudgement == 0;

    public void SetJudgement(int value, JudgeReason reason)
    {
        if (!HasJudged) (HasJudged, Judgement, JudgeReason) = (true, Math.Sign(value), reason);
    }

    /// <summary>Whether this client's board confirms why the fight is over: nobody loses on the other client's word alone. Friends send no reasons.</summary>
    public bool Shows(CommandJudgement end) => IsSinglePlayer || IsFriendFight || !IsPlayerRole || TurnPlayer.IsOwner || end.Reason switch
    {
        JudgeReason.MaxDamage or JudgeReason.LibraryOut => LosersOf(end).All(player => player.IsLoser),
        JudgeReason.ShAbsent => LosersOf(end).All(player => player.SpearheadUnit == null),
        _ => InInvokeAbility,
    };

    private IEnumerable<PlayerContext> LosersOf(CommandJudgement end) =>
        Players.Where(player => end.Judgement == 0 || end.Judgement > 0 != (player.PreemptiveId == 0));

    public void Finish() => Finished = true;

    public void SetErrorCode(FightErrorCode value, string dialogPreset)
    {
        if (!HasErrorOccurred) ResetErrorCode(value, dialogPreset);
    }

    public void ResetErrorCode(FightErrorCode value, string dialogPreset) => (ErrorCode, ErrorDialogPreset) = (value, dialogPreset);
}
