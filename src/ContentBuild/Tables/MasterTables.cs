using Client.DataModel.Tables;
using Sixfold.Engine;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>
/// The tables, one unit each. A unit's name holds the digest of its rows: when a card changes, only the tables that it touches are built.
/// </summary>
public sealed class MasterTables : Kind
{
    private const string Required = "required/clienttables";

    private static readonly Dictionary<Type, string> Elsewhere = new()
    {
        [typeof(AbilityEffectTable)] = "ability/clienttables",
        [typeof(CharacterTalkHomeTable)] = "scenetalk/home",
        [typeof(CharacterTalkFightTable)] = "scenetalk/home",
        [typeof(CharacterTalkCardTable)] = "scenetalk/home",
        [typeof(CharacterTalkShopTable)] = "scenetalk/home",
        [typeof(CharacterTalkMyRoomTable)] = "scenetalk/myroom",
        [typeof(MyroomTalkDataTable)] = "scenetalk/myroom",
        [typeof(MyroomTalkTextTable)] = "scenetalk/myroom",
    };

    private readonly Dictionary<string, (Type Type, byte[] Bytes)> _packed = [];
    private string _counted = "";
    private string[] _remarks = [];

    /// <summary>Reads everything: that takes less time than finding out what depends on what.</summary>
    public override IEnumerable<Unit> Units(string content)
    {
        if (!File.Exists(Path.Combine(content, "kinds.csv"))) return [];
        var compiler = Compiler.Latest(content);
        if (compiler.Rows.Problems.Count > 0) return [new("")];
        _packed.Clear();
        return [.. compiler.Data.Tables.Select(table =>
        {
            var bytes = PackedTable.Write(table);
            var name = $"{table.PackedName} {Output.Digest(bytes)}";
            _packed[name] = (table.GetType(), bytes);
            return new Unit(name);
        })];
    }

    public override void Build(string content, Unit unit, Pack pack)
    {
        if (unit.Name == "") throw new InvalidDataException(string.Join('\n', new Compiler(content).Rows.Problems));
        var (type, bytes) = _packed[unit.Name];
        var bundle = Elsewhere.GetValueOrDefault(type, Required);
        pack.Put(bundle, MasterTable.NameOf(type), "table", bytes);
        // Texts and dialogs are needed before anything is downloaded.
        if (bundle == Required) pack.Put(Pack.Boot, MasterTable.NameOf(type), "table", bytes);
    }

    public override string Counted => _counted;
    public override IEnumerable<string> Remarks => _remarks;

    public override bool Takes(string path) =>
        Sources.FolderOf(path) != null || Path.GetFileName(path) == "kinds.csv" || MasterData.Types.ContainsKey(Path.GetFileName(path));

    /// <summary>Reads the files together with all of content/, but reports only their own mistakes.</summary>
    public override IEnumerable<Problem> Check(string content, IReadOnlyList<string> paths)
    {
        (_counted, _remarks) = ("", []);
        if (paths.Count == 0) return [];
        var compiler = new Compiler(content, paths);
        new ColumnChecks(compiler).Run();
        UnreadColumns.Check(compiler);
        var rules = new TableRules(compiler);
        rules.Run();
        if (Path.GetFullPath(content) == Home.Sources) new PictureChecks(compiler, Home.Content).Run();
        _counted = $"{MasterData.Types.Count} tables, {compiler.Cards.Count} cards, {rules.LegalDecks} decks legal";
        var asked = paths.Select(Path.GetFullPath).ToHashSet();
        var whole = asked.Contains(Path.GetFullPath(Path.Combine(content, "kinds.csv")));
        if (whole) _remarks = [.. Tables.Remarks.Of(compiler)];
        return compiler.Rows.Problems.Where(p => whole || asked.Contains(Path.GetFullPath(p.File))).Distinct()
            .Concat(paths.Where(p => MasterData.Types.ContainsKey(Path.GetFileName(p))).SelectMany(Packed));
    }

    private static IEnumerable<Problem> Packed(string path)
    {
        try
        {
            PackedTable.Read(Path.GetFileName(path), File.ReadAllBytes(path));
            return [];
        }
        catch (InvalidDataException e)
        {
            return [new(path, 0, e.Message)];
        }
    }
}
