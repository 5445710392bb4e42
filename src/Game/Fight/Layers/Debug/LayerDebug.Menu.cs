namespace Client.Scenes.Fight;

/// <summary>The first page. A command closes the screen, so that its effect can be seen.</summary>
public sealed partial class LayerDebug
{
    private StateStackResult SqStateIdle_Menu(StateStack s)
    {
        if (s.Phase == 0)
        {
            s.Phase = 1;
            ShowPage(MenuCanvas);
            return StateStackResult.Yield;
        }

        var clicked = Model!.SelectedMenuButtonId;
        if (IsLeaving || Input.Pressed("f1")) return Close(s, 0);
        if (clicked == MenuButtonId.Save || Input.Pressed("s"))
        {
            s.Phase = 0;
            s.Push(SqStateIdle_Save);
        }
        else if (clicked == MenuButtonId.Disconnect)
        {
            Close(s, 0);
            SharedStateDelegates.PushStateDisconnectFromRooms(s);
        }
        else if (ButtonName == "Slack" || Input.Pressed("t")) s.Swap(SqStateIdle_Slack);
        else if (ButtonName == "Camera" || Input.Pressed("c")) s.Swap(SqStateIdle_Camera);
        else if (ButtonName == "Restart") Restart(s);
        else if (CommandManager != null && MySpearhead is { } lead && DebugCommands.Make(ButtonName, Player, lead, TakeCount) is { Length: > 0 } commands)
        {
            CommandManager.SendAndEnqueueImmediate(commands);
            return Close(s, CommandsGiven);
        }

        return StateStackResult.Yield;
    }

    private StateStackResult Close(StateStack s, int exitCode)
    {
        ExitCode = exitCode;
        s.Pull();
        return StateStackResult.Yield;
    }

    private static void Restart(StateStack s)
    {
        if (SavePath == "") return;
        ModelFight.SetSettingData(new(SavePath));
        SharedStateDelegates.PushStateTransition(s, "Fight", 0);
    }
}
