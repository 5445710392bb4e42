namespace Client.Scenes.Fight;

/// <summary>What a script does to the fight: it plays for a player, presses a button, or turns the board.</summary>
public sealed partial class LayerAdditionalDisplay
{
    public enum ComanyType
    {
        None = 0, Call = 1, Ride = 2, Attack = 3, PushButton = 990, HandLayout = 991, Camera = 992, ShowZonePanel = 993,
    }

    /// <summary>The unit whose ability a script uses.</summary>
    private const int AbilityUnitId = 12;

    private void SendCommand(StateStack s, AdditionalDisplayStep.SendCommand command)
    {
        if (command.Type == ComanyType.None || CommandManager == null) return;
        // Runs before the sub-step waits.
        s.Push(CommandManager.SqStateExecute);
        switch (command.Type)
        {
            case ComanyType.Call:
                CommandManager.Enqueue(new CommandCall((CircleId)command.Arg1, command.Arg2));
                break;
            case ComanyType.Ride:
                CommandManager.Enqueue(new CommandRide(command.Arg1), new CommandTurnProgress(TurnProgressId.RidePhase_Check2));
                break;
            case ComanyType.Attack:
                Context!.AttackContext.SetOffenceUnit(Context.UniqueIdToUnit(command.Arg1));
                Context.AttackContext.SetBoosterUnit(Context.UniqueIdToUnit(command.Arg2));
                Context.AttackContext.SetDefenceUnit(Context.UniqueIdToUnit(command.Arg3));
                CommandManager.Enqueue(new CommandTurnProgress(TurnProgressId.Battle_Start));
                break;
            case ComanyType.PushButton when command.Arg1 == (int)MenuButtonId.AbilityActivate:
                s.Push(SqStateActivateAbility);
                break;
            case ComanyType.PushButton:
                s.Push(CoPress((MenuButtonId)command.Arg1));
                break;
            case ComanyType.HandLayout:
                Context!.P1.SetHandsLayoutMode((HandsLayoutMode)command.Arg1, withEmotion: true);
                Context.P1.ForceLayoutHands(0.12f, 0);
                break;
            case ComanyType.Camera:
                Model!.ToggleCameraAngle();
                break;
            case ComanyType.ShowZonePanel:
                Model!.ShowZonePanel();
                break;
        }
    }

    /// <summary>Repeated until the fight goes on, since buttons are ignored while the player reads a card.</summary>
    private IEnumerator CoPress(MenuButtonId button)
    {
        for (var progress = Context!.TurnProgress; Context.TurnProgress == progress;)
        {
            if (Model!.SelectedMenuButtonId == MenuButtonId.None) Model.SetMenuButtonId(button);
            yield return null;
        }
    }

    private StateStackResult SqStateActivateAbility(StateStack s)
    {
        s.Pull();
        var unit = Context!.UniqueIdToUnit(AbilityUnitId);
        if (Context.TurnPlayer.SpearheadUnit != null && UnitContext.IsValid(unit)
            && Context.AbilityManager!.GetActivatableAbilities(unit).FirstOrDefault() is { } ability)
            Context.ActivateAbility(ability);
        return StateStackResult.Yield;
    }
}
