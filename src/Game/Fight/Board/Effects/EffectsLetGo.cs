namespace Client.Scenes.Fight;

/// <summary>Fights wait for their effects: one that neither ends nor lets go would hold the fight until a player gives up.</summary>
internal sealed class EffectsLetGo : IUiCheck
{
    private static readonly string[] Folders = ["glint", "vfx"];

    public IEnumerable<Problem> Check(IReadOnlyList<CheckedLayout> layouts) =>
        from folder in Folders
        let path = Path.Combine(Loop.Host.ContentFolder, folder)
        where Directory.Exists(path)
        from file in Directory.EnumerateFiles(path, "*.bundle", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        from template in Bundle.Open(file).LoadAll(typeof(SceneObject)).Cast<SceneObject>()
        where Holds(template.Get<VFXObjectBase>())
        select new Problem($"content/{Path.GetRelativePath(Loop.Host.ContentFolder, file)}", 0, $"the effect '{template.Name}' holds the fight for ever: let its clip end, call OnResumeFightStateEvent, or set isBlockFightState=off");

    internal static bool Holds(VFXObjectBase? effect) => effect != null && effect.IsBlockFightState
        && effect.Timeline is var timeline && timeline != null && timeline.Wrap != TimelineWrap.None
        && timeline.Clip?.Events.Any(e => e.Call == nameof(VFXObjectEventer.OnResumeFightStateEvent)) != true;
}
