namespace Client.Scenes.Fight;

/// <summary>What the player asks for besides playing cards: to give up, to leave, a new hand, a word to the opponent.</summary>
public sealed partial class PlayerContext
{
    public sealed class EmoteContext
    {
        public bool FinalTurnUsed;
        public int Count;

        public void Reset() => (FinalTurnUsed, Count) = (false, 0);
    }

    public EmoteContext Emote { get; } = new();
    public int EmoteCount { get => Emote.Count; set => Emote.Count = value; }
    public bool FinalTurnUsed { get => Emote.FinalTurnUsed; set => Emote.FinalTurnUsed = value; }

    public bool GiveUpRequested { get; private set; }
    public bool GiveUpAccepted { get; private set; }
    /// <summary>A spectator wants to leave.</summary>
    public bool ExitRoomRequested { get; private set; }
    public CommandMulligan? MulliganCommand { get; private set; }

    public void IncEmoteCount() => Emote.Count++;
    public void SetEmoteCount(int value) => Emote.Count = value;
    public void ResetEmoteCount() => Emote.Count = 0;
    public void OnInitiativeChanged() => ResetEmoteCount();
    public void UseFinalTurn() => Emote.FinalTurnUsed = true;
    public void ResetEmoteContext() => Emote.Reset();

    public void RequestMulligan(CommandMulligan? command) => MulliganCommand = command;
    public void RequestExitRoom() => ExitRoomRequested = true;

    public void RequestGiveUp()
    {
        if (Context?.IsSpectatorRole == true)
        {
            RequestExitRoom();
            return;
        }

        GiveUpRequested = true;
        // Nobody else can accept it: the opponent is a computer, or this client has no place in a room.
        if (Context?.IsSinglePlayer != false || IsOwner && !Publish(FightDefines.PlayerPropGiveUpRequested)) Oppo?.AcceptGiveUp();
    }

    public void AcceptGiveUp()
    {
        GiveUpAccepted = true;
        if (IsOwner) Publish(FightDefines.PlayerPropGiveUpAccepted);
    }

    /// <summary>Publishes it in the room, once. False without a place in a room.</summary>
    private bool Publish(string key)
    {
        if (Model?.SelfRoomsPlayer is not { } self) return false;
        if (!Model.CommManager.GetPlayerCustomProperty(self, key, false)) Model.CommManager.SetPlayerCustomProperty(key, true);
        return true;
    }
}
