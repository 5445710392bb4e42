using Client.DataModel.Tables;
using Sixfold.Engine;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>
/// The tables, one unit each. A unit's name holds the digest of its rows: after a changed card only the tables that it touches are built.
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

    /// <summary>Reads everything: that takes less time than finding out what hangs on what.</summary>
    public override IEnumerable<Unit> Units(string content)
    {
        if (!File.Exists(Path.Combine(content, "kinds.csv"))) return [];
        var compiler = new Compiler(content);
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
}
