using Client.Scenes.Parcels;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>Shows one bonus after the other, each on its own screen, and then leads home.</summary>
public sealed class LayerLoginBonusTop : LayerMenuBase<ModelLoginBonus>
{
    public enum LoginBonusType { Daily = 1, Limited, Beginner, BirthDay }

    public const string SECueSheetName = "home";

    public static Answer Open(StateStack s, IOpener from) => WayIn.Screen<LayerLoginBonusTop>(s, from, "LoginBonus_Top");

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Fsm.Init(StateIdle_);
        Fsm.Push(StateInit_);
    }

    /// <summary>The screen of a kind of bonus; null for one that this version doesn't know.</summary>
    public static string? ScreenOf(int type) => Enum.IsDefined((LoginBonusType)type) ? $"LoginBonus_{(LoginBonusType)type}" : null;

    private StateStackResult StateInit_(StateStack s)
    {
        var stored = GameData.HasLoginBonusParamListKey() && ModelLoginBonus.UserLoginBonusList.Count == 0 ? GameData.GetLoginBonusParamList() : null;
        if (stored != null)
            ModelLoginBonus.setUserLoginBonusList(stored.Values.Select(ModelLoginBonus.ConvertToUserLoginBonus).OfType<ModelLoginBonus.UserLoginBonus>());
        GameData.SetLoginBonusParamList(null);
        ModelLoginBonus.sortUserLoginBonusList();

        CueManager.AddCueSheetWithCueSheetName(SECueSheetName);
        var speakers = ModelLoginBonus.UserLoginBonusList.SelectMany(Speakers).Distinct();
        foreach (var sheet in speakers.Select(GameData.CharacterIdToSystemCueSheetName).Where(sheet => sheet != ""))
            CueManager.AddCueSheetWithCueSheetName(sheet);
        s.Pull();
        return StateStackResult.Yield;
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        Model!.CurrentLoginBonus = ModelLoginBonus.UserLoginBonusList.FirstOrDefault();
        if (Model.CurrentLoginBonus is not { } bonus)
        {
            // Otherwise lessons and challenges would open over this scene.
            var way = GameData.TakeUnseenReward() ?? new(new HomeTopParcel());
            PushStateTransition(s, new(MenuScenes.Home, way) { IgnoreMenuScene = false }, TransitionCheck.All);
            return StateStackResult.Yield;
        }

        ModelLoginBonus.UserLoginBonusList.RemoveAt(0);
        // The player already has the gift: a bonus without a card to show it on is skipped.
        if (ScreenOf(bonus.Type) is { } screen && GameData.LoginBonusDateTable?[bonus.LoginBonusId] != null) LayerLoginBonusShowBase.Open(s, this, screen);
        return StateStackResult.Yield;
    }

    private static IEnumerable<long> Speakers(ModelLoginBonus.UserLoginBonus bonus)
    {
        var talk = GameData.LoginBonusDateTable?[bonus.LoginBonusId]?.LoginBonusTalkGroupId;
        var lines = GameData.LoginBonusTalkTable?.Records.Where(line => line.GroupId == talk && line.CueName != "");
        return lines?.Select(line => line.Character) ?? [];
    }
}
