namespace Client.Scenes.Fight;

/// <summary>Routines that show something. Each looks for itself whether shows are skipped, and leaves out what is missing.</summary>
public abstract partial class CommandBase
{
    protected IEnumerator CoAbilityVFXPlaying(ModelFight model, UnitContext unit, VFXTiming timing, IInduction[] inductions) => NotBuilt.Answer(End());
    protected IEnumerator CoVFXPlayingFromFieldUnits(ModelFight model, VFXTiming timing, IInduction[] inductions) => NotBuilt.Answer(End());
    protected IEnumerator CoAppearVFXPlaying(ModelFight model, CardNodes? card, IInduction[] inductions) => NotBuilt.Answer(End());
    protected IEnumerator CoInvokingVFXPlaying(ModelFight model, VFXTiming timing, UnitContext? source, Action<VFXAbilityObject>? setUp, CardNodes?[]? targets) => NotBuilt.Answer(End());
    protected IEnumerator CoAbilityVFXLaunch(string[] names, ModelFight model, UnitContext? source, Action<VFXAbilityObject>? setUp, CardNodes?[]? targets) => NotBuilt.Answer(End());
    protected IEnumerator CoMultiAbilityVFXLaunch(string[] names, ModelFight model, UnitContext? source, CardNodes?[] targets) => NotBuilt.Answer(End());
    protected IEnumerator CoRetireVFXPlayingByAbility(ModelFight model, UnitContext? source, CardNodes?[] targets) => NotBuilt.Answer(End());
    protected IEnumerator CoAttackVFXPlaying(ModelFight model, UnitContext? offence, UnitContext? defence) => NotBuilt.Answer(End());
    protected IEnumerator CoAttackVFXLaunch(ModelFight model, UnitContext offence, CardNodes?[] defences) => NotBuilt.Answer(End());
    protected IEnumerator CoRideCutin(ModelFight model, UnitContext unit, bool isSuperior, IInduction[] inductions) => NotBuilt.Answer(End());
    protected IEnumerator CoCameraVsAngle(ModelFight model, float waitSeconds) => NotBuilt.Answer(End());
    protected bool SetCameraVsAngle(ModelFight model, float duration) => NotBuilt.Answer(false);
}
