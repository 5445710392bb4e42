namespace Client.Scenes.Menus;

/// <param name="forceReset">The filter opens with its defaults instead of the last choices.</param>
public sealed class FilterArgv(bool forceReset = true)
{
    public bool ForceReset { get; set; } = forceReset;
}
