using Client.Scenes.Fight;
using Sixfold.ContentBuild.Tables;
using Sixfold.Engine;

namespace Sixfold.ContentBuild.Tests;

public sealed class CardTests : IDisposable
{
    private const long Group = 11999991;
    private readonly string _file = Path.Combine(Directory.CreateTempSubdirectory("sixfold-").FullName, "test.card");

    public void Dispose() => Directory.Delete(Path.GetDirectoryName(_file)!, true);

    private Compiler Compile(string abilities)
    {
        var lines = abilities.Split(';', StringSplitOptions.TrimEntries).Select(l => l.StartsWith("ability") ? "  " + l : "    " + l);
        File.WriteAllText(_file, $"card {Group} Test Card\n  grade 3  power 9000  rarity C  race Fox\n{string.Join('\n', lines)}\n");
        return new(Home.Sources, _file);
    }

    [Theory]
    [InlineData("ability auto field; when Attacks | OneSelf; do OneSelf -> AddPower Battle 3000",
        "ability 01 type 201 area 80126; trigger 3101 [0,0,0,0] card1 121; effect 3001 -> 2021 [2,3000,0]")]
    [InlineData("ability act lead; cost CounterBlast 1; do None -> Draw own 1",
        "ability 01 type 101 area 80002; cost keyword 21 target [1,1,0,0]; effect 0 -> 101 [1,1,0]")]
    [InlineData("ability cont field; if YourTurn; do Rearguard own all -> AddPower Continuous 1000",
        "ability 01 type 301 area 80126; condition 20011 [0,0,0,0]; effect 3021 [1,0,0,0] -> 2021 [1,1000,0]")]
    [InlineData("ability auto rear; when Appear | OneSelf; cost SoulBlast 1; do Rearguard enemy 1 -> Retire",
        "ability 01 type 201 area 80124; trigger 2101 [0,0,0,0] card1 121; cost keyword 31 target [1,1,0,0]; effect 3021 [2,1,0,0] -> 1073")]
    [InlineData("ability auto hand keyword SetSentinel; when BeforeHit once keyword | Spearhead own; if Sentinel1 2 1; cost FromHand own 1 random other -> Discard; do None -> SetSentinel",
        "ability 01 type 201 area 40000 keyword 31; trigger 3351 [0,0,0,0] unique 21 card1 112 [0,1,0]; condition 30001 [2,1,0,0]; cost 21 [1,1,2,1] -> 1072; effect 0 -> 5002")]
    [InlineData("ability forerunner soul keyword Forerunner; when WasRidden | OneSelf; do OneSelf -> Forerunner",
        "ability 01 type 203 area 160000 keyword 11; trigger 2202 [0,0,0,0] card1 121; effect 3001 -> 6101")]
    [InlineData("ability auto field; when AttackHits | OneSelf; do OneSelf -> AddAbility Turn 21; ability 21; when EndOfTurn; do OneSelf -> AddPower Fight 1000",
        "ability 01 type 201 area 80126; trigger 3501 [0,0,0,0] card1 121; effect 3001 -> 2051 [3,21,0]; ability 21 type 201 area 80126; trigger 1999 [0,0,0,0]; effect 3001 -> 2021 [0,1000,0]")]
    [InlineData("ability auto drop; when Retire turn=own | OneSelf; cost FromHand own 2 -> Discard; do FromHand own 1 | Grade <= 1, Race Fox Moth -> CallNotUnitRC rested if HandCount own > 3",
        "ability 01 type 201 area 1280000; trigger 5711 [1,0,0,0] card1 121; cost 21 [1,2,3,0] -> 1072; effect 21 [1,1,0,0] card 201 [-1,1,0] 241 [1,2,0] -> 6002 [0,1,0] if 10201 [1,2,3,0]")]
    public void Lines_become_rows(string lines, string rows)
    {
        var compiler = Compile(lines);
        Assert.Empty(compiler.Rows.Problems);
        var listed = CardListing.Of(Group, compiler.Data).Skip(1).Select(l => l.Replace($"ability {Group}", "ability "));
        Assert.Equal(rows, string.Join("; ", listed));
    }

    [Theory]
    [InlineData("ability auto field; when Attacks | OneSelf; cost CounterBlast 1; do OneSelf -> AddPower Battle 3000", "When this attacks, you may flip 1: this gets +3000 power this attack.")]
    [InlineData("ability auto field; when Attacks | OneSelf; cost CounterBlast 1; do OneSelf -> Draw 1", "When this attacks, you may flip 1: draw 1.")]
    [InlineData("ability auto field; when Appear | OneSelf; do OneSelf -> AddAbility Turn 11; ability 11 cont field; do OneSelf -> IgnoreIntercept", "When this enters the field, this can attack past guards this turn.")]
    [InlineData("ability auto lead; when Attacks | OneSelf | Spearhead enemy; do Rearguard enemy upto 2 | Grade <= 1 -> Paralyze", "Lead: When this attacks the enemy's lead, send up to 2 enemy wings of grade 1 or less to sleep.")]
    [InlineData("ability act lead lb 4; cost SoulBlast 2; do None -> Draw own 1; text All lamps at once.", "All lamps at once.")]
    public void Rules_text_is_written_in_the_games_own_words(string lines, string text) =>
        Assert.Equal(text, Compile(lines).Data.Get<Client.DataModel.Tables.UnitTextTable>()[Group * 1000 + 11]!.Ability);

    [Theory]
    [InlineData("ability auto field; when Attacks | OneSelf; do OneSelf -> AddPowr Battle 3000", "there is no execution 'AddPowr'; did you mean 'AddPower'?")]
    [InlineData("ability auto field; when Attacks | OneSelf; do OneSelf -> AddPower Batle 3000", "AddPower doesn't take 'Batle'; it takes until (Fight, Continuous, Battle, Turn), power (-99000 to 99000); did you mean 'Battle'?")]
    [InlineData("ability act field; cost anyway FromHand own 1 -> Discard; do FromDropZone own 1 -> Call", "say 'cost early anyway'")]
    [InlineData("ability auto field; when Attacks | OneSelf; do Rearguard own 1 | Race Gnu -> Stand", "there is no race 'Gnu' in tables/cards/Race.csv")]
    [InlineData("ability cont field; do None -> Draw own 1", "a continuous ability can't do Draw")]
    [InlineData("ability act field; do OneSelf -> AddPower Turn 1000", "it could be used for ever")]
    [InlineData("ability auto field; when Retire turn=own | OneSelf; do None -> Draw own 1", "the card lies in the drop by then")]
    [InlineData("ability auto rear; when WasAttacked | OneSelf; do Rearguard enemy 1 -> Retire", "the enemy's side chooses")]
    [InlineData("ability auto rear; when Attacks | OneSelf; cost None -> Draw own 1; do OneSelf -> Stand", "a cost without a target is never paid")]
    [InlineData("ability auto rear; when Attacks | OneSelf; do OneSelf -> CanNotStand", "is wiped at the next look")]
    [InlineData("ability auto rear; when Attacks | OneSelf; do OneSelf -> AddAbility Turn 11", "this card has no 'ability 11' to give")]
    [InlineData("ability auto rear; when Appear | OneSelf; do FromLibraryTop own 3 -> DisplayCard; do FromDisplay own 1 -> AddHand", "shown cards stay on the screen")]
    [InlineData("ability auto rear; when Appear | OneSelf; do None -> EndRidePhase", "must follow an event of the ride phase")]
    [InlineData("ability auto rear; when Unlock; do None -> Draw own 1", "Unlock does nothing in a fight")]
    public void Traps_are_reported_by_line(string lines, string fault)
    {
        var problem = Assert.Single(Compile(lines).Rows.Problems, p => p.Text.Contains(fault, StringComparison.Ordinal));
        Assert.Equal(_file, problem.File);
        Assert.InRange(problem.Line, 3, 6);
    }

    [Fact]
    public void A_card_without_art_is_shown_on_a_blank_sheet()
    {
        // All of content/, plus one card.
        var root = Directory.CreateDirectory(Path.Combine(Path.GetDirectoryName(_file)!, "content")).FullName;
        foreach (var entry in Directory.GetFileSystemEntries(Home.Sources).Where(e => Path.GetFileName(e) != "cards")) File.CreateSymbolicLink(Path.Combine(root, Path.GetFileName(entry)), entry);
        foreach (var card in Directory.GetFiles(Path.Combine(Home.Sources, "cards"), "*.card")) Files.Write(Path.Combine(root, "cards", Path.GetFileName(card)), File.ReadAllBytes(card));
        File.WriteAllText(Path.Combine(root, "cards", "new.card"), $"card {Group} Test Card\n  grade 3  power 9000  rarity C  race Fox\n");
        var (said, picture) = (new StringWriter(), Path.Combine(root, "a.png"));
        Assert.Equal(1, ShowCardCommand.Run(new(["Test", "Card", "--root", root, "--picture", picture], said)));
        Assert.Contains("Test Card has no art", said.ToString());
        Assert.True(File.Exists(picture));
    }

    [Fact]
    public void The_language_has_a_word_for_each_number_of_the_engine()
    {
        var enums = new Dictionary<string, Type>
        {
            ["trigger"] = typeof(TriggerType),
            ["condition"] = typeof(ConditionType),
            ["filter"] = typeof(CardFilterType),
            ["target"] = typeof(TargetType),
            ["execution"] = typeof(ExecutionType),
            ["cost"] = typeof(ActionKeyword),
        };
        var kinds = new Compiler(Home.Sources).Language.Kinds.ToLookup(k => k.Family);
        foreach (var (family, type) in enums)
        {
            Assert.All(kinds[family], k => Assert.Equal(k.Number, Convert.ToInt32(Enum.Parse(type, k.Name))));
            Assert.Equal(Enum.GetValues(type).Cast<object>().Select(Convert.ToInt32).Where(v => v > 0).Distinct().Order(), kinds[family].Select(k => k.Number).Order());
        }
    }
}
