/*
 * Holds what a training battle shows: fixed switches for the field's UI and the command panel's
 * overlay, and the background that Setup picks by the asset id in the server's join reply.
 */
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Data.Battle;
using Solvane.Share.HubResponses.Battle.Training;
using Talmet.Quorin.Asset;

namespace Assets.Scripts.Areas.Battle.Scripts.Training;

public sealed class TrainingBattleVisual : BattleVisual
{
    public TrainingBattleVisual(BattleField field, TrainingBattleObjectReferences objectReferences)
        : base(field, objectReferences) => Field = field;

    public BattleField Field { get; }

    public override IReadOnlyReactiveProperty<bool> ShowFieldUI { get; } = new ReactiveProperty<bool>(true);

    public override IReadOnlyReactiveProperty<bool> ShowCommandPanelOverlay { get; } = new ReactiveProperty<bool>(false);

    /// <summary>
    /// Null until Setup has run, so Setup must come before the field presenter loads the stage,
    /// which calls LoadAsync on it.
    /// </summary>
    public QuorinDynamicAsset<SceneObject> Background { get; private set; } = null!;

    public void Setup(TrainingBattleJoinResponse joinResponse) =>
        Background = BattleBackgroundAssetMasterCache.ByBattleBackgroundAssetId[joinResponse.TrainingBattleInfo.BackgroundAssetId].ToQuorinDynamicAsset<SceneObject>();
}

public sealed class TrainingBattleObjectReferences : BattleObjectReferences;
