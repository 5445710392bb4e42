using System.Text;
using Sixfold.ContentBuild.Tables;

namespace Sixfold.ContentBuild;

/// <summary>What opponents say in the fights of content/story, as scripts over those fights. The tables' compiler reports their mistakes.</summary>
public sealed class FightScripts : Kind
{
    private readonly Dictionary<string, (string Name, byte[] Layout)> _scripts = [];

    public override string[] Code => [$"Kinds/{nameof(FightScripts)}.cs"];

    public override IEnumerable<Unit> Units(string content)
    {
        if (!File.Exists(Path.Combine(content, "kinds.csv"))) return [];
        var compiler = Compiler.Latest(content);
        if (compiler.Rows.Problems.Count > 0) return [];
        _scripts.Clear();
        foreach (var (name, layout) in FightTalks.Scripts(compiler))
        {
            var bytes = Encoding.UTF8.GetBytes(layout);
            _scripts[$"{name} {Output.Digest(bytes)}"] = (name, bytes);
        }

        return [.. _scripts.Keys.Select(unit => new Unit(unit))];
    }

    public override void Build(string content, Unit unit, Pack pack) =>
        pack.Put("fightdata/storytalk", _scripts[unit.Name].Name, "template", _scripts[unit.Name].Layout);
}
