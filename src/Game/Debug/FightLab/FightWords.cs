using System.Text;
using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>What scripts can do to fights.</summary>
internal static class FightWords
{
    [ScriptWord("save", "NAME [cut|foreign|cards]: adds the running fight to the saved ones; cut truncates its files to half, foreign replaces their content with something else, cards renames some cards in its text to unknown ones")]
    public static IEnumerator Save(ScriptPlayer p, ScriptLine line)
    {
        var scene = World.Find<SceneFight>();
        if (scene == null) throw new ScriptFailure("no fight is under way");
        var binary = $"{GameData.FightDebugSaveDataRoot}/{line.Arg(0)}{GameData.FightSaveDataExt}";
        foreach (var path in (string[])[binary, binary + GameData.FightJsonDataExt])
        {
            scene.Model!.Save(path);
            var file = FileHelper.ReadBytes(path)!;
            var state = line.Args.Length > 1 ? line.Args[1] : "";
            if (state == "cut") FileHelper.WriteBytes(path, file[..(file.Length / 2)]);
            if (state == "cards")
                FileHelper.WriteBytes(path, Encoding.UTF8.GetBytes(Encoding.UTF8.GetString(file).Replace("1120", "9920", StringComparison.Ordinal)));
            if (state == "foreign") FileHelper.WriteText(path, "{\"holiday\": [1, 2, 3]}");
        }

        yield break;
    }

    [ScriptWord("resume", "whole|cut|none: the scene Fight will resume this device's interrupted fight; cut damages it first, none only fails if there is one")]
    public static IEnumerator Resume(ScriptPlayer p, ScriptLine line)
    {
        var path = GameData.GetFightContextDataPath(SaveDataFormat.Encrypted);
        var file = FileHelper.ReadBytes(path);
        if (line.Arg(0) == "none")
        {
            if (file != null) throw new ScriptFailure("there is an interrupted fight");
            yield break;
        }

        if (file == null) throw new ScriptFailure("there is no interrupted fight");
        if (line.Arg(0) == "cut") FileHelper.WriteBytes(path, file[..(file.Length / 2)]);
        var settings = ModelFight.GetSettingData() ?? throw new ScriptFailure("no fight is under way");
        settings.SavedFilePath = path;
    }

    [ScriptWord("delegate", ": the computer plays this client's side of the running fight from now on")]
    public static IEnumerator Delegate(ScriptPlayer p, ScriptLine line)
    {
        var own = World.Find<ModelFight>(hidden: true)?.Context?.Players.FirstOrDefault(player => player.IsOwner)
            ?? throw new ScriptFailure("there is no fight");
        own.SetCpuOperation(true);
        yield break;
    }

    [ScriptWord("hurry", ": the workshop's fights have a time limit from now on")]
    public static IEnumerator Hurry(ScriptPlayer p, ScriptLine line)
    {
        DebugOptions.GetFightTimeLimit = true;
        yield break;
    }

    [ScriptWord("deal", "ID ID: fights without a setup of their own are between these two decks, with their cards from content/accounts/decks.txt")]
    public static IEnumerator Deal(ScriptPlayer p, ScriptLine line)
    {
        SceneFight.Dealer.Value = settings =>
        {
            foreach (var (player, i) in settings.Players.Select((player, i) => (player, i)))
            {
                var deck = KnownDecks.Of((long)line.Float(i)) ?? throw new ScriptFailure($"content/accounts/decks.txt has no deck {line.Arg(i)}");
                player.Setup(deck.Id, overrideUserName: false);
                player.DeckItems = [.. deck.Copies(GameData.UnitTable!.Records).Select(card => new SettingData.DeckItem(card.Card, (byte)card.Trigger))];
            }
        };
        yield break;
    }

    [ScriptWord("position", "\"POSITION\" [\"CARD\"] [story=ID]: after BootUp, opens a fight to be played by hand from there; the card of that name replaces the position's @; as the fight of an episode, its opponent talks")]
    public static IEnumerator Position(ScriptPlayer p, ScriptLine line)
    {
        var cards = new ContentCards();
        var episode = GameData.MainStoryDataTable!.Records.FirstOrDefault(row => line.Args.Contains($"story={row.Id}"));
        var name = line.Args.Skip(1).FirstOrDefault(word => !word.StartsWith("story=", StringComparison.Ordinal));
        var tested = name == null ? null : cards.All.FirstOrDefault(card => card.Name == name) ?? throw new ScriptFailure($"there is no card '{name}'");
        var model = FightWiring.New();
        var empty = Fixture.Empty();
        (empty.FightType, empty.P1!.IsCpu) = (episode == null ? FightType.Debug : FightType.Story, false);
        LabFight.Prepare(model, empty);
        Fixture.Place(model.Context, line.Arg(0), cards.Next, card => tested ?? card);
        // No check happens before the first card is played.
        model.Context.AbilityManager!.RedoContinuos(model.Context, model);
        foreach (var player in model.Context.Players) player.SetTimeLimit(GameData.GetFightMaxSeconds());
        FightUtil.SaveContext(model.Context, SaveDataFormat.Encrypted);

        var settings = new SettingData { SavedFilePath = GameData.GetFightContextDataPath(SaveDataFormat.Encrypted), PreemptiveUserId = 1 };
        foreach (var (player, i) in settings.Players.Select((player, i) => (player, i)))
        {
            player.Setup(GameData.DeckTable!.Records[i].Id, overrideUserName: false);
            (player.UserId, player.UserName, player.IsCpu) = (i + 1, i == 0 ? "Player" : "CPU", i == 1);
        }

        if (episode != null)
        {
            (settings.FightType, settings.FightId) = (FightType.Story, episode.Id);
            settings.P2!.SkinId = GameData.CharacterIdToFightSkinId(episode.EmCharId);
        }

        ModelFight.SetSettingData(settings);
        // Random touches may have left the last fight and opened a window elsewhere: it would lie over this one.
        SystemUI.NoticeLayer?.Detach();
        World.Load("Fight");
        yield return null;
    }
}
