using Client.Scenes.Fight;
using Server.Common;

namespace Client.Scenes.Matchmaker;

/// <summary>The fight under construction. Both sides begin as computers with the first prepared deck.</summary>
public sealed class ModelMatchmaker : SceneModel
{
    public static string KeyOfPreemptiveId => "PreemptiveId";

    public SettingData Setting { get; } = new();
    /// <summary>Both players sit at this machine.</summary>
    public bool IsSingleMode { get; set; } = true;
    public bool IsMultiMode => !IsSingleMode;

    public SettingData.Player P1 => Setting.P1!;
    public SettingData.Player P2 => Setting.P2!;
    public SettingData.Player[] Players => Setting.Players;
    public string RoomName { get => Setting.RoomName; set => Setting.RoomName = value; }
    public long PreemptiveUserId { get => Setting.PreemptiveUserId; set => Setting.PreemptiveUserId = value; }

    protected override void OnEnable()
    {
        if (!Director.BootUpFinished) return;
        foreach (var player in Players)
        {
            player.RandSeed = (uint)Chance.Decide.Int(16384, 49152) << 16 | (uint)Chance.Decide.Int(16384, 49152);
            if (GameData.DeckTable?.Records is [var deck, ..]) player.Setup(deck.Id, overrideUserName: true);
        }

        var my = GameData.IsLoggedIn ? gv.Instance?.My : null;
        (P1.UserId, P1.FriendId) = (my?.Id ?? Clock.Now.Ticks, my?.FriendId ?? 0);
        P2.UserId = P1.UserId + 1;
        (P1.ShouldShowHand, P2.ShouldShowHand) = (true, false);
    }
}
