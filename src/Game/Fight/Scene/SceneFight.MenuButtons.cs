using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Buttons beside the board that open a view above it.</summary>
public sealed partial class SceneFight
{
    private static readonly Dictionary<MenuButtonId, (string Layer, int Player, OverlayId Id)> Views = new()
    {
        [MenuButtonId.DropZone1] = ("Fight_ZoneView", 0, OverlayId.Drop),
        [MenuButtonId.DamageZone1] = ("Fight_ZoneView", 0, OverlayId.Damage),
        [MenuButtonId.BindZone1] = ("Fight_ZoneView", 0, OverlayId.Bind),
        [MenuButtonId.SoulZone1] = ("Fight_ZoneView", 0, OverlayId.Soul),
        [MenuButtonId.ViewMode] = ("Fight_ZoneField", 0, OverlayId.Field),
        [MenuButtonId.DropZone2] = ("Fight_ZoneView", 1, OverlayId.Drop),
        [MenuButtonId.DamageZone2] = ("Fight_ZoneView", 1, OverlayId.Damage),
        [MenuButtonId.BindZone2] = ("Fight_ZoneView", 1, OverlayId.Bind),
        [MenuButtonId.SoulZone2] = ("Fight_ZoneView", 1, OverlayId.Soul),
        [MenuButtonId.TriggerInfo] = ("Fight_TriggerInfo", 0, OverlayId.TriggerInfo),
        [MenuButtonId.Emotion] = ("Fight_Emote", 0, OverlayId.None),
    };

    private bool MayEmote => Context.HasEmotes && !Context.AutoModeEnabled && Context.FightPhase is >= FightPhase.Stand and <= FightPhase.Battle;

    private void UpdateMenuButton()
    {
        var clicked = Model!.SelectedMenuButtonId;
        if (!Context.StandUpFinished || clicked == MenuButtonId.None) return;
        if (clicked == MenuButtonId.OpenMenu)
        {
            // During a drag the menu key only puts the card back. The tap was for the button: the hand stays open.
            if (!IsDragging) Model.SetMenuEnable(true);
            ReleaseGesture();
            return;
        }

        if (!_finger.WasHurry && (clicked != MenuButtonId.Emotion || MayEmote)) OpenView(clicked);
    }

    private void OpenView(MenuButtonId id)
    {
        if (Model!.DisconnectedFromRooms || !Views.TryGetValue(id, out var view)) return;
        SoundManager.PlayCommon("decide_small");
        // The text of the card that was last read would cover the view.
        BrowsingCard = null;
        Model.EnqueueOverlay(new(Model.LoadedLayers.GetValueOrDefault(view.Layer), Context.Players[view.Player], view.Id));
    }

    /// <summary>A tap on a pile on the board opens it.</summary>
    private bool TryOpenPile(CardNodes? card)
    {
        var isOwn = card?.IsOwners == true;
        var id = card?.Unit?.ZoneId switch
        {
            ZoneId.Drop => isOwn ? MenuButtonId.DropZone1 : MenuButtonId.DropZone2,
            ZoneId.Damage => isOwn ? MenuButtonId.DamageZone1 : MenuButtonId.DamageZone2,
            _ => MenuButtonId.None,
        };
        if (id != MenuButtonId.None) OpenView(id);
        return id != MenuButtonId.None;
    }

    /// <summary>Any other action closes the drawer, so that it doesn't cover the place to which a card is pulled.</summary>
    private void CloseDecisionDrawerButtons()
    {
        var clicked = Model!.SelectedMenuButtonId;
        if (!Model.GetIsShowingDrawerButtons || clicked is MenuButtonId.Drawer or MenuButtonId.DrawerFrame) return;
        if (Tapped || clicked != MenuButtonId.None || DraggingCard != null || Context.InBattle) Model.CloseDrawerButton();
    }
}
