namespace Client.Scenes.Menus;

/// <summary>A button over texts or buttons of its own dialog takes their touches: a tap there pays, or agrees, without the player knowing.</summary>
internal sealed class ButtonsInTheWay : IUiCheck
{
    /// <summary>The button behind the whole window gets only the touches that nothing else takes.</summary>
    private const string Beside = "Shade";

    public IEnumerable<Problem> Check(IReadOnlyList<CheckedLayout> layouts) =>
        from layout in layouts
        where !Parts.In(layout.File)
        from dialog in layout.Roots.SelectMany(root => root.All<LayerMenuDialogBase>(Reach.Below, true))
        from button in dialog.Object.All<Button>(Reach.Below, true)
        where IsShown(button.Transform, dialog.Transform) && button.Transform.Parent?.Object.Get<Arranged>() == null
        let covered = Covered(dialog, button)
        where covered != null
        let line = layout.All.FirstOrDefault(line => line.Name == button.Name) ?? layout.Lines[0]
        select layout.Wrong(line, $"the button {button.Transform.Path} covers {covered.Path}");

    /// <summary>The first text or button beneath it whose centre it hides.</summary>
    private static Transform? Covered(LayerMenuDialogBase dialog, Button button) =>
        dialog.Object.All<Component>(Reach.Below, true).TakeWhile(one => one != button)
            .Where(one => one is Label { Text: not "" } or Button { Name: not Beside }).Select(one => one.Transform)
            .FirstOrDefault(one => IsShown(one, dialog.Transform) && !button.Object.All<Transform>(Reach.Above, true).Contains(one)
                && button.Transform.Box.Contains(Middle(one, button.Transform)));

    /// <summary>Templates show nothing yet, so only what the layout itself hides is left out.</summary>
    private static bool IsShown(Transform one, Transform dialog)
    {
        while (one != dialog && one.Object.Active) one = one.Parent!;
        return one == dialog;
    }

    private static Vector2 Middle(Transform one, Transform button)
    {
        var own = button.FromWorld(one.ToWorld(new(one.Box.Center, 0)));
        return new(own.X, own.Y);
    }
}
