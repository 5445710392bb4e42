using Client.DataModel.Tables;

namespace Client.Scenes.Menus;

/// <summary>The daily hello: one tap, and a new card when the last place is stamped. Missed days cost nothing.</summary>
public sealed class LayerLoginBonusDaily : LayerLoginBonusShowBase
{
    private const int Hello = 0, Gift = 1, Goodbye = 2, Full = 3, NewCard = 4, LastWord = 5;

    /// <summary>The cards that take turns; the first one belongs to Monday.</summary>
    private LoginBonusDateRecord[] _cards = [];
    private int _place;

    protected override void Setup()
    {
        _cards = [.. GameData.LoginBonusDateTable?.Records.Where(card => card.LoginBonusGroupId == Card?.LoginBonusGroupId) ?? []];
        _place = Math.Max(Array.FindIndex(_cards, card => card.Id == Card?.Id), 0);
        base.Setup();
    }

    protected override string DayText(int index) => (index - CurrentItemIndex) switch
    {
        < 0 => "",
        0 => GameData.GetLocalizedText("LOGINBONUS_TODAY"),
        1 => GameData.GetLocalizedText("LOGINBONUS_TOMORROW"),
        var later => GameData.GetLocalizedText($"LOGINBONUS_DAY_{(_place + later) % 7}"),
    };

    /// <summary>The stamp of the fighter who says hello on that day, as if no day had been missed.</summary>
    protected override string StampOf(int index) =>
        _cards.Length == 0 ? Speaker : SpeakerOf(_cards[(_place + index - CurrentItemIndex + _cards.Length) % _cards.Length]);

    protected override IEnumerator CoShow()
    {
        GameData.TrackUserWithKey("login_bonus");
        Talk(Hello);
        yield return CoWaitForNext();
        yield return CoReceive(Gift);
        if (CurrentItemIndex + 1 >= DaysOf(Card).Length) yield return CoRenew();
        else Talk(Goodbye);
        yield return CoEnd();
    }

    private IEnumerator CoRenew()
    {
        Talk(Full);
        yield return CoPlay(LoginBonusFlowAnimatorStateNameDailyGetNewStampCardIn);
        yield return CoWaitForNext();
        ShowCard(today: -1);
        ShowTitle(_cards.ElementAtOrDefault((_place + 1) % Math.Max(_cards.Length, 1)));
        Talk(NewCard);
        yield return CoPlay(LoginBonusFlowAnimatorStateNameDailyGetNewStampCard);
        yield return CoWaitForNext();
        Talk(LastWord);
    }
}
