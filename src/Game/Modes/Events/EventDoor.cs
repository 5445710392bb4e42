namespace Client.Scenes.Menus;

/// <summary>Sends players home from an event that isn't running.</summary>
public static class EventDoor
{
    /// <summary>Asks the server and updates the model from its answer.</summary>
    public static void PushStateEnter(StateStack s, ModelEvent model) => s.Push(CoEnter(s, model));

    /// <summary>The event is over: a notice, and then home.</summary>
    public static void PushStateLeave(StateStack s, ModelEvent model) => s.Push(CoLeave(s, model));

    private static IEnumerator CoEnter(StateStack s, ModelEvent model)
    {
        yield return MenuStateDelegates.CoRequest(s, model.PushStateRequest);
        if (s.Error != 0 || !model.Read()) PushStateLeave(s, model);
    }

    private static IEnumerator CoLeave(StateStack s, ModelEvent model)
    {
        // The notice may be the first thing the player sees here.
        TransitionController.SetWaiting(false);
        SystemUI.Dialog(model.EventOverDialog);
        yield return null;
        MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Home, new(MenuScenes.Home));
        yield return null;
    }
}
