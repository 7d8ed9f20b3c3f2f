/*
 * Adds to the common battle visual what a colosseum battle shows: its background and the cover
 * over the command panel while the strategies are open. Setup picks the background by the id that
 * the battle was given.
 */
using Solvane.Quorin.Data.Battle;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Battle.Scripts.Colosseum;

public sealed class ColosseumBattleVisual : BattleVisual
{
    private readonly ReactiveProperty<bool> isPanelCovered = new(false);

    public ColosseumBattleVisual(BattleField field, ColosseumBattleObjectReferences objectReferences)
        : base(field, objectReferences) => Field = field;

    public BattleField Field { get; }

    /// <summary>
    /// Holds a constant true, so the field UI isn't hidden through this property.
    /// </summary>
    public override IReadOnlyReactiveProperty<bool> ShowFieldUI { get; } = new ReactiveProperty<bool>(true);

    /// <summary>The panel of strategies is open.</summary>
    public override IReadOnlyReactiveProperty<bool> ShowCommandPanelOverlay => isPanelCovered;

    /// <summary>
    /// Null until Setup has run, in spite of its type.
    /// </summary>
    public QuorinDynamicAsset<SceneObject> Background { get; private set; } = null!;

    public void Setup(int backgroundAssetId) =>
        Background = ColosseumBattleBackgroundAssetMasterCache.ByBattleBackgroundAssetId[backgroundAssetId].ToQuorinDynamicAsset<SceneObject>();

    public void UpdateOperationPanelVisiblity(bool visible) => isPanelCovered.Value = visible;
}

public sealed class ColosseumBattleObjectReferences : BattleObjectReferences;
