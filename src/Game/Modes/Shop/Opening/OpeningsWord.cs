namespace Client.Scenes.Menus;

/// <summary>Random touches while packs are being opened.</summary>
internal static class OpeningsWord
{
    private const int CountCardUnitPack = GachaAnimationManager.CountCardUnitPack, MostPacks = 3, Patience = 90 * 60;

    [ScriptWord("openings", "COUNT [SEED]: opens packs with random strokes, taps and skips; each opening must end on the table, with every card that was in the packs")]
    public static IEnumerator Run(ScriptPlayer p, ScriptLine line)
    {
        var dice = new ChanceStream();
        dice.Reset(line.Args.Length > 1 ? (uint)line.Float(1) : 1);
        for (var round = 1; round <= line.Float(0); round++)
        {
            var packs = dice.Int(1, MostPacks + 1);
            var cards = Draw(dice, packs * CountCardUnitPack);
            string[] drawn = [.. cards.Select(Told).Order(StringComparer.Ordinal)];
            var scene = (SceneMenuBase)Director.SceneFrames.Last();
            MenuStateDelegates.PushStateFadeIn(scene.TickLayer.Fsm, 0.15f);
            MenuStateDelegates.PushStateStagingOpenPackSequence(scene.TickLayer.Fsm, scene.Model!.OpenerFor(scene.TickLayer), packs, cards);
            var maySkip = dice.Int(0, 2) == 0;
            for (var frames = 0; scene.TickLayer is not LayerResultOpenPack { Interactable: true }; frames++)
            {
                if (frames > Patience) throw new ScriptFailure($"opening {round} has no end");
                if (scene.TickLayer is LayerStagingOpenPack { Interactable: true, GachaManager: { } manager }) Touch(manager, dice, maySkip);
                yield return null;
            }

            for (var i = 0; i < 30; i++) yield return null;
            var table = (LayerResultOpenPack)scene.TickLayer;
            string[] shown = [.. table.Shown.SelectMany(card => Enumerable.Repeat(Told(card), card.Count)).Order(StringComparer.Ordinal)];
            if (!shown.SequenceEqual(drawn))
                throw new ScriptFailure($"opening {round} had {string.Join(' ', drawn)}, and on the table lie {string.Join(' ', shown)}");
            table.OnClickedButton($"{LayerOpenPackResultEventId.Back}");
            while (scene.TickLayer is LayerResultOpenPack) yield return null;
            for (var i = 0; i < 60; i++) yield return null;
        }
    }

    private static void Touch(GachaAnimationManager manager, ChanceStream dice, bool maySkip)
    {
        if (dice.Int(0, 4) == 0) manager.OnButtonClickedCard(dice.Int(0, CountCardUnitPack + 2));
        if (dice.Int(0, 40) == 0) manager.OnButtonClicked((int)GachaButtonId.Tap);
        if (maySkip && dice.Int(0, 400) == 0) manager.OnButtonClicked((int)GachaButtonId.Skip);
    }

    private static string Told(ModelDischargeCard card) => $"{card.Id}{(card.IsMaterial ? "m" : "")}";

    private static ModelDischargeCard[] Draw(ChanceStream dice, int count)
    {
        long[] all = [.. (GameData.UnitTable?.Records ?? []).Where(unit => unit is { IsShowList: true, Rarity: > 0 }).Select(unit => unit.Id)];
        return [.. Enumerable.Range(0, count).Select(_ => new ModelDischargeCard(all[dice.Int(0, all.Length)], isMaterial: dice.Int(0, 5) == 0))];
    }
}
