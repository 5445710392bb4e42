using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>
/// The bubble that says why something didn't work. It holds one message; the next one takes its place.
/// It covers the backs of the enemy's hand, where there is nothing to see, or appears below an ability's text there;
/// while a circle is being chosen, it covers the hint for players who don't know what to do.
/// </summary>
public sealed class UIInstantMessageViewer : FightWidget
{
    private const float Above = 524, Below = 336, OverHint = -248;
    public const float WaitSeconds = 1, CharaSeconds = 0.05f;

    [Scene] public Label? Label;
    [Scene] public ClipPlayer? Animation;

    public InstantMessageId RequestId { get; private set; }
    public InstantMessageId CurrentId { get; private set; }
    public object[] Args { get; private set; } = [];
    /// <summary>The message stays until another one comes.</summary>
    public bool IsCountinue { get; private set; }
    /// <summary>How much of its time has passed.</summary>
    public float Ratio { get; private set; }

    protected override StateStackDelegate First => SqStateIdle;

    public override void SetModel(ModelFight? model)
    {
        base.SetModel(model);
        Say(Label, "");
    }

    public void SetUp(InstantMessageId requestId, bool isPerpetual, object[] args) => (RequestId, IsCountinue, Args, Ratio) = (requestId, isPerpetual, args, 0);

    public bool TryHide(params ReadOnlySpan<InstantMessageId> ids)
    {
        if (!ids.Contains(RequestId)) return false;
        SetUp(InstantMessageId.None, false, []);
        return true;
    }

    protected override void Follow(float dt)
    {
        var place = Model!.FocusedLayer is LayerChooseCircle ? OverHint : Model.AbilityInfo?.IsAbove == true ? Below : Above;
        Transform.AnchoredPosition = Transform.AnchoredPosition with { Y = place };
        base.Follow(dt);
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (RequestId == InstantMessageId.None) CurrentId = InstantMessageId.None;
        if (RequestId == CurrentId) return StateStackResult.Yield;
        s.Push(CoView());
        return StateStackResult.Continue;
    }

    private IEnumerator CoView()
    {
        var text = InstantMessageHelper.GetText(RequestId);
        if (Args.Length > 0) text = GameData.GetFixedText(string.Format(text, Args));
        Say(Label, text);
        SoundManager.PlayFight("comment");
        CurrentId = RequestId;
        Ratio = 0;
        yield return Clip("im@show");
        while (RequestId != InstantMessageId.None && RequestId == CurrentId && (Ratio < 1 || IsCountinue))
        {
            Ratio = Math.Min(1, Ratio + Dt / (WaitSeconds + CharaSeconds * text.Length));
            yield return null;
        }

        // The same message can be requested again while it is leaving.
        if (RequestId == CurrentId) RequestId = InstantMessageId.None;
        yield return Clip("im@hide");
        Say(Label, "");
        CurrentId = InstantMessageId.None;
    }

    private IEnumerator Clip(string name)
    {
        Animation?.Play(name);
        while (Animation?.IsPlaying(name) == true) yield return null;
    }
}
