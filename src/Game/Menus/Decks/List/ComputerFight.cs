using Client.Scenes.Fight;
using Client.Scenes.Parcels;
using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A fight against the computer that only lacks the player's deck: what the server needs to know, and what the fight does.</summary>
/// <param name="Type">The kind of fight.</param>
/// <param name="Id">The server's id for the fight.</param>
/// <param name="CharacterId">The opponent.</param>
/// <param name="DeckId">The opponent's deck.</param>
public sealed record ComputerFight(FightType Type, long Id, long CharacterId, long DeckId)
{
    public long Id2 { get; init; }
    public bool IsQuick { get; init; }
    public int Count { get; init; } = 1;
    public int Stamina { get; init; }
    /// <summary>The parcel that accompanies the player into the fight.</summary>
    public Parcel? Parcel { get; init; }
    /// <summary>Sets what is special about the fight.</summary>
    public Action<SettingData> Prepare { get; init; } = static _ => { };

    /// <summary>Null if the parcel holds no fight, or one that no longer exists.</summary>
    public static ComputerFight? Of(DeckSelectParcel parcel) => parcel switch
    {
        { CpuDeck: { } cpu } => new(FightType.Character, cpu.Id, cpu.CharacterId, cpu.DeckId)
        {
            IsQuick = parcel.IsQuick,
            Count = parcel.FightCount,
            Stamina = cpu.StaminaConsumption * parcel.FightCount,
            Prepare = settings =>
            {
                (settings.IsQuickFight, settings.Level, settings.Point) = (parcel.IsQuick, parcel.BondsLevel, parcel.BondsPoint);
                settings.Missions = Missions(cpu.MissionId, parcel.FightersGradeData?.IsAchievement);
                settings.SetRule(cpu.FightRule, cpu.PowerAdjust);
                settings.P2!.UserId = cpu.Id;
            },
        },
        { ClanEventData: { } clan } => OfClanEvent(clan.Id, parcel.IsQuick),
        { SeasonEventData: { } season } => new(FightType.SeasonQualifying, parcel.SeasonEventMapGroupId, season.CharacterId, season.DeckId)
        {
            Id2 = season.Id,
            Parcel = parcel.SeasonEventParcel == null ? null : new(parcel.SeasonEventParcel),
            Prepare = settings => (settings.SeasonEventId, settings.P2!.UserId) = (season.SeasonEventId, season.Id),
        },
        { ElementalEventData: { } elemental } => new(FightType.ElementalEvent, elemental.Id, elemental.CharacterId, elemental.DeckId)
        {
            Prepare = settings => (settings.FightId, settings.Missions) = (elemental.Id, Missions(elemental.MissionId, null)),
        },
        _ => null,
    };

    /// <summary>Starts the fight, or says why it can't.</summary>
    public static void PushStateBegin(StateStack s, IOpener from, DeckSelectParcel parcel, long deckId)
    {
        if (Of(parcel) is { } fight) s.Push(fight.CoBegin(s, from, deckId));
        else MenuStateDelegates.PushStateShowDialog(s, from, "MENUS_EVENT_END");
    }

    /// <summary>Says why a fight can't begin. All refusals other than these have already been reported.</summary>
    public static void Explain(StateStack s, IOpener from, ErrorCode error)
    {
        if (error == ErrorCode.Not_Enough_Stamina)
        {
            MenuStateDelegates.PushStateRecoveryStaminaSequence(s, from, isShowStaminaShortageLabel: true);
        }
        else if (error is ErrorCode.Already_Finished_Season or ErrorCode.Already_Finished_Clan_Event)
        {
            MenuStateDelegates.PushStateTransition(s, MenuDefines.GetMenuSceneNames(MenuScenes.Home), new(MenuScenes.Home));
            if (error == ErrorCode.Already_Finished_Clan_Event) MenuStateDelegates.PushStateShowDialog(s, from, "MENUS_EVENT_END");
        }
    }

    private IEnumerator CoBegin(StateStack s, IOpener from, long deckId)
    {
        if (StaminaHelper.GetStamina() < Stamina)
        {
            MenuStateDelegates.PushStateRecoveryStaminaSequence(s, from, isShowStaminaShortageLabel: true);
            yield return null;
            if (StaminaHelper.GetStamina() < Stamina) yield break;
        }

        yield return MenuStateDelegates.CoRequest(
            s, level => SharedStateDelegates.PushStateRequestStartFightApi(level, Type, Id, deckId, IsQuick, Count, id2: Id2));
        var error = (ErrorCode)s.Error;
        Explain(s, from, error);
        if (error != 0 || !gv.ExistsDeckId(deckId) || GameData.Answer<StartFightResponse>() is not { } answer) yield break;
        Store(gv.GetDeckAtDeckId(deckId)!, answer.SessionId ?? "");
        MenuStateDelegates.PushStateTransition(s, "Fight", Parcel);
        yield return null;
    }

    /// <summary>Stores the setup, for the fight and for resuming it.</summary>
    public void Store(gv.UserDeck own, string session) => Store(player => player.Setup(own), session);

    /// <param name="dress">Gives the player a deck.</param>
    /// <param name="session">The server's id for this fight.</param>
    public void Store(Action<SettingData.Player> dress, string session)
    {
        var settings = new SettingData { FightType = Type, IsSinglePlayer = true, AutoMode = GameData.AutoMode };
        var (player, computer) = (settings.P1!, settings.P2!);
        dress(player);
        computer.Setup(DeckId, overrideUserName: false);
        (player.SessionId, player.ShouldShowHand) = (session, true);
        (computer.UserName, computer.ClanId) = (GameData.CharacterIdToCharacterName(CharacterId), GameData.CharacterIdToClanId(CharacterId));
        // Some opponents play with other characters' decks, but appear as themselves.
        if (GameData.CharacterIdToFightSkinId(CharacterId) is var own and > 0) computer.SkinId = own;
        (computer.IsCpu, computer.SleeveId, computer.ShouldShowHand) = (true, 0, false);
        foreach (var side in settings.Players) (side.RandSeed, side.ShouldShuffle) = (SettingData.Player.NewSeed(), true);
        Prepare(settings);
        ModelFight.SetSettingData(settings);
        FightUtil.SaveSettings(settings, SaveDataFormat.Encrypted);
    }

    /// <summary>Only if the event still has this grade.</summary>
    private static ComputerFight? OfClanEvent(long fightDeckId, bool isQuick)
    {
        var list = GameData.Answer<GetClanEventListResponse>();
        if (list?.ClanEventGradeList?.FirstOrDefault(grade => grade.ClanEventFightDeckId == fightDeckId) is not { } grade) return null;
        if (GameData.ClanEventFightDeckTable?[fightDeckId] is not { } deck) return null;
        var character = GameData.ClanEventBannerTable?.Records.Find(banner => banner.EventId == grade.ClanEventId)?.CharacterId ?? 0;
        return new(FightType.ClanEvent, fightDeckId, character, deck.DeckId)
        {
            Prepare = settings =>
            {
                var story = list.ClanEventList?.FirstOrDefault(row => row.ClanEventId == grade.ClanEventId);
                (settings.IsQuickFight, settings.FightId) = (isQuick, grade.ClanEventId);
                (settings.Level, settings.Point) = ((int)(story?.StoryLevel ?? 0), (int)(story?.StoryPoint ?? 0));
                settings.Missions = Missions([grade.MissionId1, grade.MissionId2, grade.MissionId3], null);
                settings.SetRule(deck.FightRule, deck.PowerAdjust);
                settings.P2!.UserId = deck.CharacterId;
            },
        };
    }

    private static SettingData.Mission[] Missions(long[] ids, bool[]? cleared) =>
        [.. ids.Select((id, i) => new SettingData.Mission { Id = id, Cleared = cleared?.ElementAtOrDefault(i) == true })];
}
