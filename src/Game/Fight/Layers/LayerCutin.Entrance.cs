using Client.DataModel.Tables;
using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Great cards each have an entrance of their own: their file names a clip, a light, paper and a sound that this screen has.</summary>
public sealed partial class LayerCutin
{
    [Scene] private Transform? _lights, _papers;
    private CardEntranceRecord? _entrance;

    private void ChooseEntrance(Order order, UnitContext? unit)
    {
        _entrance = order == Order.Ride && unit != null ? GameData.CardEntranceTable?[unit.AbilityGroupId] : null;
        Choose(_lights, _entrance?.Light);
        Choose(_papers, _entrance?.Paper);

        static void Choose(Transform? parts, string? name)
        {
            for (var i = 0; i < parts?.Count; i++) GameHelper.SetActive(parts[i], parts[i].Object.Name == name);
        }
    }

    private void BeginEntrance()
    {
        if (_entrance == null) return;
        SoundManager.PlayFight(_entrance.Sound);
        OrderAnime?.Trigger(_entrance.Way);
    }
}
