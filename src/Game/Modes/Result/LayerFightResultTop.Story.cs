using Client.Scenes.Adventure;

namespace Client.Scenes.FightResult;

/// <summary>Fights in the middle of a story, and those of the season's and the elemental event.</summary>
public sealed partial class LayerFightResultTop
{
    private IEnumerator StateShowStoryResult_(StateStack s)
    {
        if (IsAnythingGained)
        {
            var missions = Part<UIResultPartsMission>(_resultPartsMission, alone: true);
            missions.SetUp(this);
            yield return missions.StartMissionAhievementEffect();
            yield return CoWaitForButton(s, FightResultButtonId.OkButton);
            GameHelper.SetActive(missions, false);
        }

        yield return CoSeasonPoints(alone: true);
        yield return CoOfferAgain(s, ModelAdventure.MainStoryData?.MainStoryDataRecord?.Stamina ?? 0, FightResultButtonId.OkButton);
    }

    private IEnumerator StateShowSeasonEventResult_(StateStack s)
    {
        var drops = Part<UIResultPartsDropItem>(_resultPartsDropItem);
        drops.SetUp(this, Answer);
        yield return drops.ShowDropItem();
        yield return CoSeasonPoints();
        yield return CoWaitForButton(s, FightResultButtonId.OkButton);
    }

    private IEnumerator StateShowElementalEventResult_(StateStack s)
    {
        yield return CoDropsAndMissions();
        if (IsAnythingGained) yield return CoWaitForButton(s, FightResultButtonId.OkButton);
        GameHelper.SetActive(_missions, false);
        yield return CoSeasonPoints(alone: !_drops!.Object.Active);
        yield return CoWaitForButton(s, FightResultButtonId.OkButton);
    }

    private IEnumerator StateShowQuickElementalEventResult_(StateStack s)
    {
        yield return CoQuickFights(s);
        yield return CoWaitForButton(s, FightResultButtonId.OkButton, FightResultButtonId.BackHome);
    }
}
