namespace Client.Scenes.Menus;

/// <summary>The birthday bonus: once a year, everything on the card is given at once.</summary>
public sealed class LayerLoginBonusBirthDay : LayerLoginBonusShowBase
{
    protected override IEnumerable<UILoginBonusStampCardItem> Stamped => LoginBonusItemList.Where(slot => slot.Object.Active);
    protected override string Told =>
        string.Join("\n", Stamped.Select(slot => GameData.GetLocalizedTextWithFormat(CommonItemGetTextId, slot.GetItemName(), slot.Count)));

    public override void ShowNextFlash() { }

    protected override string DayText(int index) => "";

    protected override IEnumerator CoShow()
    {
        Answer("LOGINBONUS_ANSWER_HELLO");
        yield return StateTalkAll(isAutoPlay: false);
        yield return CoReceive();
        yield return CoEnd();
    }
}
