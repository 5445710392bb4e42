namespace Client.Scenes.Fight;

/// <summary>Effects of abilities. Each routine checks for itself whether effects are skipped, and leaves out what is missing.</summary>
public abstract partial class CommandBase
{
    /// <summary>What the unit's abilities show at a moment.</summary>
    protected IEnumerator CoAbilityVFXPlaying(ModelFight model, UnitContext unit, VFXTiming timing, IInduction[] inductions) => model.Context.WillSkipActing
        ? End() : CoAbilityVFXLaunch(VFXHelper.GetNamesShowVFXAbility(model.Context, unit, timing, inductions), model, unit, null, null);

    protected IEnumerator CoVFXPlayingFromFieldUnits(ModelFight model, VFXTiming timing, IInduction[] inductions)
    {
        if (model.Context.WillSkipActing) yield break;
        foreach (var unit in model.Context.TurnPlayer.FieldUnits.ToArray())
            if (UnitContext.IsValid(unit)) yield return CoAbilityVFXPlaying(model, unit, timing, inductions);
    }

    protected IEnumerator CoAppearVFXPlaying(ModelFight model, CardNodes? card, IInduction[] inductions)
    {
        if (model.Context.WillSkipActing || card == null || card.Unit is not { } unit) yield break;
        yield return CoAbilityVFXPlaying(model, unit, VFXTiming.B_AppearPlayng, inductions);
        var names = VFXHelper.GetNamesShowVFXAbility(model.Context, unit, VFXTiming.IN_AppearPlayng, inductions);
        yield return names.Length == 0 ? VFXHelper.CoFireCircleVFX(model, card) : CoAbilityVFXLaunch(names, model, unit, null, null);
    }

    /// <summary>What the ability being invoked shows at a moment.</summary>
    protected IEnumerator CoInvokingVFXPlaying(ModelFight model, VFXTiming timing, UnitContext? source, Action<VFXAbilityObject>? setUp, CardNodes?[]? targets)
    {
        var ability = Invoked(model);
        return ability != 0 && UnitContext.IsValid(source) && source.HasAbilityVFX(ability)
            ? CoAbilityVFXLaunch(source.VFX.GetNamesWithAbility(ability, timing), model, source, setUp, targets)
            : End();
    }

    /// <summary>One after the other, each on all targets.</summary>
    protected IEnumerator CoAbilityVFXLaunch(string[] names, ModelFight model, UnitContext? source, Action<VFXAbilityObject>? setUp, CardNodes?[]? targets)
    {
        if (model.Context.WillSkipActing) yield break;
        foreach (var name in names)
        {
            var effect = VFXHelper.NewVFX<VFXAbilityObject>(model, name);
            if (effect == null) continue;
            GameHelper.SetActive(effect, true);
            effect.Setup(model, model.UniqueIdToCard(FightUtil.ToUniqueId(source), createIfMissing: false), targets);
            setUp?.Invoke(effect);
            yield return EffectsEnd([effect]);
        }
    }

    /// <summary>One after the other, each on every target separately.</summary>
    protected IEnumerator CoMultiAbilityVFXLaunch(string[] names, ModelFight model, UnitContext? source, CardNodes?[] targets)
    {
        if (model.Context.WillSkipActing) yield break;
        var card = CardOnCircle(model, source);
        foreach (var name in names) yield return OnEach<VFXAbilityObject>(model, name, targets, (effect, target) => effect.Setup(model, card, [target]));
    }

    protected IEnumerator CoRetireVFXPlayingByAbility(ModelFight model, UnitContext? source, CardNodes?[] targets)
    {
        if (model.Context.WillSkipActing || !UnitContext.IsValid(source)) yield break;
        foreach (var group in targets.Where(card => card != null).ToLookup(card => source.IsAlly(card!.Unit)))
        {
            var names = source.VFX.GetNamesWithAbility(Invoked(model), group.Key ? VFXTiming.IN_AllyRetirePlaying : VFXTiming.IN_OppoRetirePlaying);
            yield return names.Length == 0 ? CoAttackVFXLaunch(model, source, [.. group]) : CoMultiAbilityVFXLaunch(names, model, source, [.. group]);
        }
    }

    private static long Invoked(ModelFight model) => model.Context.AbilityManager?.InvokationAbilityId ?? 0;
    private static CardNodes? CardOnCircle(ModelFight model, UnitContext? unit) =>
        UnitContext.IsValid(unit) && unit.OnCircle ? model.UniqueIdToCard(unit.UniqueId, createIfMissing: false) : null;

    /// <summary>Starts an effect on each target, in quick succession, and ends with the last of them.</summary>
    private IEnumerator OnEach<T>(ModelFight model, string name, CardNodes?[] targets, Action<T, CardNodes?> setUp) where T : VFXObjectBase
    {
        var running = new List<VFXObjectBase>();
        foreach (var target in targets)
        {
            var effect = VFXHelper.NewVFX<T>(model, name);
            if (effect == null) continue;
            setUp(effect, target);
            GameHelper.SetActive(effect, true);
            running.Add(effect);
            if (targets.Length > 1) yield return Pause(model.Context, 0.3f);
        }
        yield return EffectsEnd(running);
    }

    /// <summary>Effects on single cards are loaded when they are first needed.</summary>
    protected static IEnumerator CoLoadCardVFX(ModelFight model, string name) =>
        model.Context.WillSkipActing || model.ContainsPrefab(name) ? End() : VFXHelper.CoLoadVFX(model, name, "vfx/others/" + name);

    protected static VFXCardObject? ShowCardVFX(ModelFight model, string name, CardNodes? card)
    {
        var effect = card == null ? null : VFXHelper.NewVFX<VFXCardObject>(model, name);
        if (effect == null) return null;
        effect.Setup(model, card);
        GameHelper.SetActive(effect, true);
        return effect;
    }

    /// <summary>Particles at the place of a card.</summary>
    protected static void FireOnCard(ModelFight model, string name, CardNodes? card)
    {
        var glint = card == null ? null : VFXHelper.FireGlint(model, name);
        if (glint != null) glint.Transform.Position = card!.Transform?.Position ?? Vector3.Zero;
    }

    protected IEnumerator EffectsEnd(params List<VFXObjectBase> effects) =>
        Wait.Until(this, "effects", () => !effects.Exists(effect => effect != null && effect.Object.Active && effect.IsBlockFightState));
}
