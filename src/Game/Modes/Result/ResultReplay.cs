using Client.Scenes.Fight;
using Client.Scenes.Menus;
using Nexa;
using Server.Common;

namespace Client.Scenes.FightResult;

/// <summary>
/// A result without a fight: setup, statistics and the server's answer as one text. Whatever a text leaves out has its default value.
/// Developers look at all results this way: <c>go "FightResult quick"</c> plays tests/results/quick.json.
/// A result that the player hasn't seen yet is kept in this form.
/// </summary>
public sealed class ResultReplay
{
    private readonly JsonMap _text;

    public ResultReplay(string text) => _text = Json.Read(text) as JsonMap ?? throw new FormatException("The text holds no result");

    public ResultReplay(SettingData settings, CollectedData? collected, ResultFightResponse answer)
    {
        var envelope = (JsonMap)Json.Read(Envelope.Write(answer, Director.CurrentTime))!;
        _text = new()
        {
            ["Settings"] = settings.ToDictionary(),
            ["Answer"] = ((JsonMap)envelope["Param"]!)["Result"],
        };
        if (collected != null) _text["Collected"] = Write(collected);
    }

    /// <summary>A fight to start on the server now: its kind, two ids, the deck, and how many at once. Then the real answer is shown.</summary>
    public long[]? Start => (_text.GetValueOrDefault("Start") as List<object?>)?.Select(number => Convert.ToInt64(number, null)).ToArray();

    public override string ToString() => Json.Write(_text, points: true);

    /// <summary>Puts everything where the result scene looks for it. This only changes what this machine shows, never the server's numbers.</summary>
    public void Lay()
    {
        var settings = new SettingData();
        settings.FromDictionary(Over(settings.ToDictionary(), Part("Settings")));
        var collected = new CollectedData { FightType = settings.FightType };
        collected.Fields(new MapReader(Over(Write(collected), Part("Collected"))));
        ModelFightResult.SetFightSettingData(settings);
        ModelFightResult.SetCollectedFightData(collected);
        if (Start != null) return;
        var answer = Answer();
        GameData.SetApiResponse(GameData.ApiKeyOfResultFight, answer);
        if (gv.Instance is var player && player == null || player.My is not { } my) return;
        player.FightSessionId = "";
        player.SeasonId = Convert.ToInt64(_text.GetValueOrDefault("Season") ?? SeasonHelper.GetCurrentSeasonId(), null);
        // A kept result comes after a login, which has told the points: a new season may have begun since.
        if (_text.GetValueOrDefault("Shp") is not { } shown) return;
        my.Shp = Convert.ToInt64(shown, null);
        player.ModifyDisplayShp();
        my.Shp += answer.FightSHP + answer.SpBonusSHP;
    }

    private ResultFightResponse Answer()
    {
        var whole = (JsonMap)Json.Read(Envelope.Write(new ResultFightResponse { IsMissionCleared = new bool[3] }, Director.CurrentTime))!;
        var inner = (JsonMap)whole["Param"]!;
        inner["Result"] = Over((JsonMap)inner["Result"]!, Part("Answer"));
        var answer = SuccessResponse.Read<ResultFightResponse>(new(Json.Write(whole, points: true)));
        // Rows that were only partly written get their missing keys when they are written once more.
        return SuccessResponse.Read<ResultFightResponse>(new(Envelope.Write(answer, Director.CurrentTime)));
    }

    private JsonMap Part(string name) => _text.GetValueOrDefault(name) as JsonMap ?? [];

    private static JsonMap Write(CollectedData collected)
    {
        var map = new JsonMap();
        collected.Fields(new MapWriter(map));
        return map;
    }

    /// <summary>Merges the second map into the first; the second one's values win.</summary>
    private static JsonMap Over(JsonMap first, JsonMap second)
    {
        foreach (var (key, value) in second) first[key] = value is JsonMap part && first.GetValueOrDefault(key) is JsonMap known ? Over(known, part) : value;
        return first;
    }
}
