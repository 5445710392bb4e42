using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>Crafts copies from materials, and dissolves special prints back into them.</summary>
public sealed partial class LayerMenuCardDetail
{
    private const int SpecialPrint = 2;
    private const float HopScale = 1.3f, HopSeconds = 0.3f;

    [Scene] private MaterialInfo? _materialInfo;
    [Scene] private SceneObject? _craftArea, _noteObject;
    [Scene] private Button? _craftButton, _materializeButton;
    [Scene] private Label? _craftButtonLabel, _noteLabel;

    /// <summary>The player has all copies of the plain print: the button makes the special one.</summary>
    public bool IsSpCraft { get; private set; }

    private long SpecialId => Card.Id / 10 * 10 + SpecialPrint;
    /// <summary>What the button makes.</summary>
    private long CraftedId => IsSpCraft ? SpecialId : Card.Id;
    private CraftData? Recipe =>
        Handle.CraftData?.FirstOrDefault(cost => cost.ClanId == Card.ClanId && cost.Rarity == Card.Rarity && cost.IsSp == GameData.IsSpUnitId(CraftedId));
    private MaterializeData? Return => Handle.MaterializeData?.FirstOrDefault(back => back.ClanId == Card.ClanId && back.Rarity == Card.Rarity);

    /// <summary>Why this card can't be crafted, whatever the player has; null if it can.</summary>
    private string? Uncraftable =>
        !Card.IsShowList ? "PR"
        : Card.IsFs ? "CRAFT_NOTE_LEAD"
        : !Card.IsCraftable ? "CRAFT_NOTE_NOT_CRAFT"
        : Owns(CraftedId) >= MenuDefines.MaxHasCard ? "CRAFT_NOTE_MAX"
        : null;

    /// <summary>The materials that the player is short of.</summary>
    private string? Missing
    {
        get
        {
            if (Handle.IsCommon || Uncraftable != null || Recipe == null) return null;
            var missing = Recipe.RequiredMaterials
                .Select(material => (material.ItemId, Count: material.RequiredCount - MaterialHelper.GetPossessedCount(material.ItemId)))
                .Where(material => material.Count > 0).Select(material => $"{material.Count} {new ModelItem(material.ItemId, 1).Name}").ToArray();
            return missing.Length == 0 ? null : string.Format(Text("MISSING"), string.Join(", ", missing));
        }
    }

    /// <summary>How many copies can be made at once. Special prints are made one by one.</summary>
    private long Most =>
        IsSpCraft ? 1 : Recipe!.RequiredMaterials.Select(material => MaterialHelper.GetPossessedCount(material.ItemId) / material.RequiredCount)
            .Append(MenuDefines.MaxHasCard - Owns(CraftedId)).Min();

    /// <summary>What the player has of each material and would have left. If several copies can be made: the price of each.</summary>
    private string Price => string.Join('\n', Recipe!.RequiredMaterials.Select(material =>
    {
        var (held, needed) = (MaterialHelper.GetPossessedCount(material.ItemId), material.RequiredCount);
        var price = Most > 1 ? GameData.GetLocalizedTextWithFormat("MENUS_CARDDETAIL_EACH", needed, held) : PurseText.Left(held, needed);
        return $"{new ModelItem(material.ItemId, 1).Name}: {price}";
    }));

    /// <summary>Says that the numbers below are a price.</summary>
    private string Cost => Handle.IsCommon || Uncraftable != null || Recipe == null ? "" : Text("COSTS");

    private static int Owns(long id) => new ModelCard(id, 0, 1, false, false).PossessCount;

    private void SetupCraft_()
    {
        IsSpCraft = Card.IsCraftable && !Card.IsSp && Owned >= MenuDefines.MaxHasCard && GameData.UnitTable?[SpecialId] != null;
        GameHelper.SetActive(_craftArea, !Handle.IsCommon);
        if (Handle.IsCommon) return;
        var why = Uncraftable;
        var enough = why == null && _materialInfo?.Setup(Recipe) == true && Recipe != null;
        _materialInfo?.OnSelectedCallback = OnSelectedMaterial_;
        GameHelper.SetActive(_materialInfo, why == null);
        GameHelper.SetActive(_noteObject, why != null);
        Write(_noteLabel, why == null ? "" : Text(why));
        Write(_craftButtonLabel, Text(IsSpCraft ? "SP_CRAFT" : "CRAFT"));
        _craftButton?.Interactable = enough;
    }

    private void SetupMaterialize_() =>
        GameHelper.SetActive(_materializeButton, !Handle.IsCommon && Card.IsCraftable && Card.IsSp && Card.Possess && Return != null);

    private void OnSelectedMaterial_(long id) => Clicked.Take(LayerMenuCardDetailButtonId.SelectedMaterial, id, Interactable);

    private void ShowMaterial(StateStack s)
    {
        SoundManager.PlayCommon("select");
        MaterialHelper.PushStateShowMaterial(s, this, Clicked.About);
    }

    private IEnumerator CoCraft(StateStack s)
    {
        _isAct = true;
        SoundManager.PlayCommon("select");
        SharedStateDelegates.PushStateWaitForRealSeconds(s, MenuDefines.ShowDialogInterval);
        yield return null;
        var question = IsSpCraft ? "CARDMENU_SP_CRAFT_CONFIRM" : Most > 1 ? "CARDMENU_CRAFT_SEVERAL" : "CARDMENU_CRAFT_CONFIRM";
        var answer = MenuStateDelegates.PushStateShowDialog(
            s, this, question,
            [Owns(CraftedId), MenuDefines.MaxHasCard, Card.Name, Price, GameData.GetLocalizedText("MENUS_CARDDETAIL_CRAFT_ALL", Most)],
            isBlack: true);
        yield return null;
        var copies = answer.Button switch { DialogButtonId.Button2 => 1, DialogButtonId.Button3 => (int)Most, _ => 0 };
        if (copies > 0)
        {
            yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestCraftCardApi(
                level, [.. Enumerable.Repeat(CraftedId, copies)], [.. Enumerable.Repeat(Recipe!.CraftId, copies)]));
            if (s.Error == 0) yield return CoShowCrafted(s);
        }

        EndAct();
    }

    private IEnumerator CoShowCrafted(StateStack s)
    {
        SetAction(CardDetailActionCategory.Craft);
        LayerCardMenuCardCraftEffect.Open(s, this, new(CraftedId, 0, 1, false, true));
        yield return null;
        MenuStateDelegates.PushStateShowDialog(s, this, IsSpCraft ? "CARDMENU_SP_CRAFTED" : "CARDMENU_CRAFTED", [Card.Name, Owns(CraftedId)]);
        SetupView_(Card.Id);
        yield return null;
        Hop(_possessCountLabel);
    }

    private IEnumerator CoDissolve(StateStack s)
    {
        _isAct = true;
        SoundManager.PlayCommon("decide_small");
        var answer = LayerCardMenuMaterializeDialog.Open(s, this, new(Handle.LayerMap, Handle.ItemKit, Handle.Header, Return) { Card = Card });
        yield return null;
        var isDone = false;
        if (answer.Button == DialogButtonId.Button1)
        {
            yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestMaterializeCardApi(level, Card.Id));
            isDone = s.Error == 0;
        }

        if (isDone)
        {
            SetAction(CardDetailActionCategory.Materialize);
            // As in the deck itself: a dissolved copy is no longer in it.
            if (InDeck > Owned) Handle.DeckCards[Card.Id] = InDeck - 1;
            var texts = new DialogTexts
            {
                Title = Dissolve("TITLE"),
                Body = Dissolve("SUCCESS"),
                BackKey = DialogButtonId.Button1,
                Cross = DialogButtonId.Button1,
                Buttons = [Dissolve("OK")],
            };
            var things = Return!.ReturnMaterials.Select(back => new ItemDialogRecord((int)back.Type, back.ItemId, back.Count));
            LayerMenuItemDialog.Open(s, this, [.. things], texts, isBlack: true);
            yield return null;
        }

        EndAct();
        if (isDone && Card.Possess) SetupInfo_();
        else if (isDone) Close_(s);
    }

    /// <summary>A number hops when it has grown.</summary>
    private void Hop(Label? count)
    {
        if (count != null) Tween.Run(this, HopScale, 1, HopSeconds, Ease.OutBack, scale => count.Transform.LocalScale = new(scale));
    }

    private void EndAct()
    {
        _isAct = false;
        Result?.ResetResult();
    }

    private static string Dissolve(string id) => GameData.GetLocalizedText("CARDMENU_MATERIALIZEDIALOG_" + id);
}
