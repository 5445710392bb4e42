using Client.Scenes.Menus;

namespace Sixfold.Game.Demo.Gallery;

/// <summary>A row of the sample's list: a thing from the drawer.</summary>
public sealed class GalleryFind(string name, string note) : CircularRecordMenu
{
    private static readonly string[] Kinds = ["brave", "folded", "humming", "left-handed", "lucky", "old", "polite", "sleepy", "spare", "striped"];
    private static readonly string[] Things = ["button", "candle end", "fish hook", "key", "kite tail", "lamp wick", "marble", "spoon", "thimble", "whistle"];
    private static readonly string[] Places =
    [
        "the roof tram", "a fox's coat", "the harbour steps", "under the stage", "a borrowed umbrella", "the night market", "Wren's other boot",
        "a bell without a tower", "the back of a theatre", "nobody knows where",
    ];

    public string Name => name;
    public string Note => note;

    /// <summary>A thousand things, no two alike.</summary>
    public static IEnumerable<GalleryFind> All() =>
        from place in Places
        from kind in Kinds
        from thing in Things
        select new GalleryFind($"The {kind} {thing}", $"From {place}") { PrefabKey = nameof(GalleryFindEntity) };
}

/// <summary>Shows a thing while it is visible.</summary>
public sealed class GalleryFindEntity : CircularEntityMenu
{
    [Scene] private Label? _nameLabel, _noteLabel;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        var find = (GalleryFind)Record!;
        (_nameLabel!.Text, _noteLabel!.Text) = (find.Name, find.Note);
    }
}
