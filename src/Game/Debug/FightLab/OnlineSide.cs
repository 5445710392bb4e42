using System.Globalization;
using Client.Scenes.Fight;
using Plinth.Networking;
using Server.Common;

namespace Sixfold.Game.FightLab;

/// <summary>
/// One whole client of an online fight, for a program that loads the game several times. Only .NET's own types pass in and out,
/// so the caller needs no other copy of our types.
/// </summary>
public static class OnlineSide
{
    /// <summary>A minute without a command: nobody thinks that long here.</summary>
    private const int PatientFrames = 600;

    /// <summary>Begins a fight in a world of its own, or continues the one that a killed client has left in its folder.</summary>
    /// <param name="how">seed, side (0 or 1), folder, decks; "saves" and "returns" act by their mere presence.</param>
    /// <param name="rooms">Opens a line to the rooms service.</param>
    /// <returns>Plays a frame, and returns any news: "turn 3.0 HASH", "end 1 MaxDamage".</returns>
    public static Func<string?> Begin(Dictionary<string, string> how, Func<Action<byte[]?>, Action<byte[]?>> rooms)
    {
        var (seed, side) = (uint.Parse(how["seed"], CultureInfo.InvariantCulture), how["side"] == "0" ? 0 : 1);
        var host = new HeadlessHost { Step = 0.1, Seed = seed * 2 + (uint)side, DataFolder = how["folder"] };
        host.Services[typeof(RoomsDoor)] = new RoomsDoor(receive => rooms(receive));
        var stage = new Stage(host);
        var fights = new SceneFights(stage) { Saves = how.ContainsKey("saves") };
        gv.Instance!.SessionId = $"{side + 1}";

        var settings = how.ContainsKey("returns") ? Returning() : null;
        if (settings == null)
        {
            settings = Settings(seed, side, how["decks"]);
        }
        else
        {
            LabDecks.Take(Settings(seed, side, null), how["decks"]);
        }

        string? told = null;
        var (commands, last) = (0, 0);
        var (way, hasBegun) = (new StateStack(), false);
        if (!settings.Reboot) way.Push(CoMeet(way, settings.RoomName));
        if (how.TryGetValue("prints", out var prints))
            fights.Turned = turn => File.WriteAllText(Path.Combine(prints, $"{turn.Split(' ')[0]}-{side}.txt"), Fingerprint.Text(fights.Scene.Context));
        return () =>
        {
            told = null;
            if (!hasBegun && !way.IsEmpty)
            {
                stage.Frames();
                way.Tick();
                return null;
            }

            if (!hasBegun)
            {
                hasBegun = true;
                // A client that is killed before this point starts over.
                if (!settings.Reboot) FightUtil.SaveSettings(settings, SaveDataFormat.Encrypted);
                fights.Begin(settings, seed * 2 + (uint)side);
                fights.Scene.TurnBegan += turn =>
                {
                    told = "turn " + turn;
                    fights.Turned?.Invoke(turn);
                };
            }

            if (fights.Exit == null) Frame(fights, how.ContainsKey("forgives"));
            if (fights.Commands != commands) (commands, last) = (fights.Commands, fights.Frames);
            if (fights.Frames - last > PatientFrames) return $"end by standing still: {fights.Where.ReplaceLineEndings(" ")}";
            var fight = fights.Scene.Context;
            if (fights.Exit == null) return told ?? (how.ContainsKey("watch") ? Said(stage) ?? (fights.Frames % 300 == 0 ? "at " + fights.Where : null) : null);
            return fight.HasErrorOccurred ? $"end by {fight.ErrorCode}" : $"end {fight.Judgement} {fight.JudgeReason}";
        };
    }

    /// <param name="fights">Where the frame is played.</param>
    /// <param name="forgives">A modified client may send commands that make no sense. The log records the error, and the fight goes on.</param>
    private static void Frame(SceneFights fights, bool forgives)
    {
        try
        {
            fights.Frame();
        }
        catch (InvalidOperationException) when (forgives)
        {
        }
    }

    private static string? Said(Stage stage)
    {
        var said = string.Join("; ", stage.Said);
        stage.Said.Clear();
        return said == "" ? null : said;
    }

    /// <summary>The room in which the two sides of a seed meet.</summary>
    public static string RoomOf(uint seed) => $"fight {seed}";

    /// <summary>Fights begin where their players have met: at a table where others may sit down, too.</summary>
    private static IEnumerator CoMeet(StateStack s, string room)
    {
        Director.CommManager!.KeepPlace(SceneFight.PlaceSeconds);
        Director.CommManager.SetPlayerCustomProperty(FightDefines.PlayerPropRole, FightRole.Player);
        while (!Director.CommManager!.InRoom)
        {
            SharedStateDelegates.PushStateConnectToRooms(s, removeProperties: false, autoJoinLobby: true);
            yield return null;
            SharedStateDelegates.PushStateJoinOrCreateRoomsRoom(s, room, new());
            yield return null;
        }
    }

    private static SettingData Settings(uint seed, int side, string? decks)
    {
        var settings = LabDecks.Take(LabFight.Settings(seed), decks);
        if (side == 1) Array.Reverse(settings.Players);
        (settings.FightType, settings.IsSinglePlayer, settings.RoomName, settings.TimerMode) =
            (FightType.ClanEvent, false, RoomOf(seed), seed % 2 == 0 ? 1 : 0);
        (settings.P1!.IsCpu, settings.P2!.IsCpu) = (true, false);
        return settings;
    }

    private static SettingData? Returning()
    {
        var settings = FightUtil.LoadSettings(SaveDataFormat.Encrypted);
        var state = GameData.GetFightContextDataPath(SaveDataFormat.Encrypted);
        if (settings == null) return null;
        (settings.Reboot, settings.SavedFilePath) = (true, FileHelper.ExistsFileAt(state) ? state : "");
        return settings;
    }
}
