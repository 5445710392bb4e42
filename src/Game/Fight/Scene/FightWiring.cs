namespace Client.Scenes.Fight;

/// <summary>The one place that joins the parts of a fight. Scene, tests and tools all come here.</summary>
public static class FightWiring
{
    /// <summary>A fight without a scene: nothing is drawn, everything else works.</summary>
    public static ModelFight New() => Join(null);

    /// <summary>Takes the parts that a layout has made, and makes the rest.</summary>
    public static ModelFight Join(ModelFight? model)
    {
        if (model == null) model = new();
        if (model.RootTask == null) model.RootTask = new();
        if (model.CameraControl == null) model.CameraControl = new();
        model.MainLayerContext ??= LayerMainContext.Unseen();
        var context = model.Context == null ? new() : model.Context;
        return Wire(model, context, context.CommandManager == null ? new() : context.CommandManager, context.AbilityManager == null ? new() : context.AbilityManager);
    }

    public static ModelFight Wire(ModelFight model, FightContext context, CommandManager commands, AbilityManager abilities)
    {
        model.Context = context;
        (context.CommandManager, context.AbilityManager) = (commands, abilities);
        (commands.Model, commands.Context) = (model, context);
        if (model.OverlayController != null) model.OverlayController.Model = model;
        abilities.SetUp(context);
        foreach (var player in context.Players)
        {
            player.Model = model;
            player.SetFightContext(context);
        }
        context.P1.RestoreOppo(context.P2);
        context.P2.RestoreOppo(context.P1);
        if (Device.Debug) commands.Executed += new RuleCheck(context).After;
        return model;
    }
}
