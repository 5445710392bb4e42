using System.Text;

namespace Sixfold.ContentBuild;

/// <summary>A fight's effects: a few templates, copied under the many names that the game asks for.</summary>
public sealed class FightEffects : Kind
{
    private const string Folder = "vfx";

    public override IEnumerable<Unit> Units(string content) =>
        Find(content, Folder, "*.effects").Select(list => new Unit(list, [list, .. Find(content, Folder, "*.template")]));

    public override void Build(string content, Unit unit, Pack pack)
    {
        foreach (var line in File.ReadAllLines(Path.Combine(content, unit.Name)))
        {
            if (line.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var bundle, var template, .. var effects] || bundle == "#") continue;
            var text = File.ReadAllText(Path.Combine(content, Folder, template + ".template"));
            foreach (var effect in effects) Put(pack, bundle, text, effect.Split('=', '#'));
        }
    }

    private static void Put(Pack pack, string bundle, string text, string[] effect)
    {
        if (effect.Length < 2) throw new InvalidDataException($"{effect[0]} in {bundle} names no particles");
        var color = effect.Length > 2 ? "#" + effect[2] : "#ffffff";
        var own = text.Replace("{name}", effect[0], StringComparison.Ordinal).Replace("{fx}", effect[1], StringComparison.Ordinal)
            .Replace("{color}", color, StringComparison.Ordinal);
        pack.Put(bundle, effect[0], "template", Encoding.UTF8.GetBytes(own));
        pack.Uses(bundle, effect[1]);
    }
}
