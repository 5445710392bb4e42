using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Begins the invocation of an ability. On a receiving client the ability starts without progress.</summary>
public sealed class CommandInitializeInvoke : CommandBase
{
    public AbilityContext Ability = new();

    public CommandInitializeInvoke() { }
    public CommandInitializeInvoke(AbilityContext ability) => Ability = ability;

    public override CommandId Id => CommandId.InitializeInvoke;
    public bool ShouldShowInformation => Ability.ShouldShowInfo || Ability.IsActivated;
    public bool ShouldLoggingInvoke => Ability.IsInvocation && Ability.Keyword is not (AbilityKeyword.SetSentinel or AbilityKeyword.Forerunner);

    protected override void Fields(IForm f)
    {
        f.Record("Ability", ref Ability);
        if (f.IsReading) Ability.ResetProgress();
    }

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        var abilities = context.AbilityManager;
        if (abilities == null || ValidUnit(context, Ability.OwnerId) is not { } owner) yield break;
        Ability.SetOwner(owner);
        abilities.SetUpInvocatingAbility(Ability);
        abilities.CreateSaveData(context);
        context.SetAbilityProgress(Ability.ExistsCost ? AbilityProgressId.Cost_SelectTarget : AbilityProgressId.Effect_Start);
        if (ShouldLoggingInvoke) Add1UnitLog(model.LogManager, owner.AbilityPlayer!, "FIGHT-LOG-INVOKE_ABILITY", owner, -1);

        yield return CoInvokingVFXPlaying(model, VFXTiming.B_AbilityInfoShow, owner, null, null);
        if (!ShouldShowInformation) yield break;
        model.ResetCameraAngleByPhase(0.2f);
        yield return CameraRests(model);
        if (context.WillExecActing) FightUtil.FightVoicePlay(owner.AbilityPlayer!, abilities.IsMegaBlast(Ability) ? "MegaBlast" : "ActivateSkill");
        model.RequestAbilityInfo(Ability);
        yield return CoInvokingVFXPlaying(model, VFXTiming.A_AbilityInfoShow, owner, null, null);

        SoundManager.PlayFight("skill");
        yield return owner.ZoneId == ZoneId.Field ? Shine(model, owner) : Publish(model, owner);
        yield return CoInvokingVFXPlaying(model, VFXTiming.A_InvokePlaying, owner, null, null);
    }

    private static IEnumerator Shine(ModelFight model, UnitContext owner)
    {
        var card = model.UniqueIdToCard(owner.UniqueId, createIfMissing: false);
        if (card == null || !card.Is3DUI) yield break;
        var glint = VFXHelper.FireGlint(model, "ability");
        if (glint != null)
        {
            glint.Object.Layer = 0;
            glint.Transform.Position = card.Transform?.Position ?? Vector3.Zero;
            (glint.Transform.LocalAngles, glint.Transform.LocalScale) = (new(0, card.DeformRotationZ, 0), new(1.3f, 0.8f, 1.3f));
        }

        yield return Pause(model.Context, 0.5f);
        if (glint != null) World.Destroy(glint.Object);
    }

    private IEnumerator Publish(ModelFight model, UnitContext owner)
    {
        model.RequestPublish(PublishReason.Invoke, [owner]);
        return PublishEnds(model);
    }

    public override string ToString() => $"{base.ToString()}, sourceId:{Ability.OwnerId}, ability:{Ability.Id}";
}
