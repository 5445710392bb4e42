using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>The deck with which one fights here.</summary>
public sealed partial class LayerHomeCharacterFightMissionDetailDialog
{
    [Scene] private DeckLine? _deck;

    private DeckSelectParcel Purpose => new(CpuDeck, BondsLevel, BondsPoint, FightersGradeData);

    private IEnumerator CoFight(StateStack s, bool choosesDeck)
    {
        MenuStateDelegates.PushStateFight(s, this, Purpose, choosesDeck);
        yield return null;
        ShowPrices();
        _deck?.Show(Purpose);
    }
}
