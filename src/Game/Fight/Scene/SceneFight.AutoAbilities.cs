using Client.Scenes.Fight.AI;

namespace Client.Scenes.Fight;

/// <summary>
/// Abilities that respond to events by themselves, one at a time: first the turn player's (Tp), who may choose the order, then the other side's (Np).
/// After each one the whole check timing starts over.
/// </summary>
public sealed partial class SceneFight
{
    public StateStackResult SqStateCheck_AutoAbility(StateStack s)
    {
        TriggerToAdditionalDisplay(Context.CheckProgress);
        return Context.CheckProgress switch
        {
            CheckProgressId.AutoAbility_Start => Issue(s, new CommandRegistActives()),
            CheckProgressId.AutoAbility_Invoke_TpFAuto => AutoAbility_Invoke(s, isTurnFighter: true, AbilityType.ForerunnerAutomatic),
            CheckProgressId.AutoAbility_Invoke_TpPAuto => AutoAbility_Invoke(s, isTurnFighter: true, AbilityType.PriorityAutomatic),
            CheckProgressId.AutoAbility_Invoke_TpNAuto => Thinks(Context.TurnPlayer) ? AutoAbility_Invoke_TpNormalAuto_AI(s) : AutoAbility_Invoke_TpNormalAuto(s),
            // These two names are the wrong way round.
            CheckProgressId.AutoAbility_Invoke_NpFAuto => AutoAbility_Invoke(s, isTurnFighter: false, AbilityType.PriorityAutomatic),
            CheckProgressId.AutoAbility_Invoke_NpPAuto => AutoAbility_Invoke(s, isTurnFighter: false, AbilityType.ForerunnerAutomatic),
            CheckProgressId.AutoAbility_Invoke_NpNAuto => AutoAbility_Invoke(s, isTurnFighter: false, AbilityType.NormalAutomatic),
            CheckProgressId.AutoAbility_End => AutoAbility_End(s),
            _ => Leave(s),
        };
    }

    /// <summary>A computer's side with a mind. Without one, resolvers answer all questions.</summary>
    private static bool Thinks(PlayerContext player) => player.IsCpuOperation && player.AIController != null;

    /// <summary>Starts an ability on its way through costs and effects.</summary>
    private StateStackResult Invoke(StateStack s, AbilityContext ability)
    {
        Context.SetAbilityProgress(AbilityProgressId.Invoke_Start);
        AbilityManager.SetUpInvocatingAbility(ability);
        s.Push(SqStateAbility);
        return StateStackResult.Continue;
    }

    private StateStackResult AutoAbility_Invoke(StateStack s, bool isTurnFighter, AbilityType type)
    {
        if (AbilityManager.GetInvokablesFromActives(isTurnFighter, type) is { } ability) return Invoke(s, ability);
        var next = Context.CheckProgress + 1;
        return next is CheckProgressId.AutoAbility_Invoke_TpNAuto or CheckProgressId.AutoAbility_End ? Issue(s, Go(next)) : Skip(next);
    }

    /// <summary>Of two or more, the player chooses which comes first, or declines them all.</summary>
    private StateStackResult AutoAbility_Invoke_TpNormalAuto(StateStack s)
    {
        var abilities = AbilityManager.GetInvokableTpNAutosFromActives(doRemove: true);
        if (abilities.Length == 0) return Issue(s, Go(CheckProgressId.AutoAbility_Invoke_NpFAuto));
        if (TryRejoin(s)) return StateStackResult.Continue;

        var isAsked = abilities.Length > 1 || abilities[0].NeedChooseInvokeAbility(Context);
        if (FightUtil.IsAgentWithChoose(Context)) Answer(Resolve());
        else if (!isAsked) Answer(abilities[0]);
        else if (Ask<LayerChooseAbility>("Fight_ChooseAbility", layer => layer.Setup(abilities, Resolve, Answer, Decline))) return StateStackResult.Yield;
        else Answer(Resolve());
        return StateStackResult.Continue;

        void Answer(AbilityContext? ability)
        {
            if (!AbilityContext.IsValid(ability))
            {
                Issue(s, Go(CheckProgressId.AutoAbility_Invoke_NpFAuto));
                return;
            }
            if (isAsked) ability.OnAnyChoose();
            Invoke(s, ability);
        }

        // Nobody can choose: a mandatory ability is used, all others are declined.
        AbilityContext? Resolve()
        {
            Drop([.. abilities.Where(ability => !ability.IsMust)]);
            return AbilityManager.GetInvokableTpNAutosFromActives(doRemove: false).FirstOrDefault();
        }

        void Decline()
        {
            Drop(abilities);
            Skip(Context.CheckProgress + 1);
        }
    }

    /// <summary>Declined abilities leave the waiting list, on the other client too: it may have to take over from here.</summary>
    private void Drop(AbilityContext[] declined)
    {
        foreach (var ability in declined) AbilityManager.RemoveForActives(ability);
        if (Context.IsMultiPlayer && declined.Length > 0) CommandManager.SendImmediate(new CommandDecline(declined));
    }

    /// <summary>The computer looks at one ability after the other. After an invocation it starts over.</summary>
    private StateStackResult AutoAbility_Invoke_TpNormalAuto_AI(StateStack s)
    {
        if (s.Array is [AIResult decision, AbilityContext chosen])
        {
            s.Array = null;
            if (decision.ShouldInvokeAbility)
            {
                s.Index = 0;
                return Invoke(s, chosen);
            }
            s.Index++;
        }

        // Free ones first: they may make the rest unnecessary.
        AbilityContext[] abilities = [.. AbilityManager.GetInvokableTpNAutosFromActives(doRemove: true).OrderBy(ability => ability.ExistsCost)];
        if (s.Index >= abilities.Length)
        {
            Drop(abilities);
            s.Index = 0;
            return Skip(Context.CheckProgress + 1);
        }

        // Take this level before asking: that pushes another.
        var (ability, own) = (abilities[s.Index], s.Top);
        own.Array = [ability.IsMust ? new AIResult { ShouldInvokeAbility = true } : AIManager.PushStateShouldInvokeAbilityAI(s, ability, Context), ability];
        return StateStackResult.Continue;
    }

    /// <summary>New triggers start the range over, but only once: abilities that can neither be invoked nor cleared would repeat it for ever.</summary>
    private StateStackResult AutoAbility_End(StateStack s)
    {
        var isDone = AbilityManager.IsClearableActives && !AbilityManager.IsVaildInductions;
        if (!isDone && s.Count++ == 0) return Issue(s, Go(CheckProgressId.AutoAbility_Start));
        if (!isDone) Log.Warn($"Abilities that nobody can invoke are dropped: {string.Join(", ", AbilityManager.Actives.List)}");
        return Issue(s, new CommandEndOfAutoAbilities(), new CommandResetContinuous());
    }
}
