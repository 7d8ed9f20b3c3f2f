/*
 * Decides which parts of the quest battle's screen show, by combining the field's flags into
 * reactive properties. The constructor wires the menu button and the field UI. SetupForQuest has
 * to follow, since it fills Background and connects the overlay's sources.
 */
using Solvane.Quorin.Data.Battle;
using Solvane.Share.HubResponses.Battle.Quest;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Battle.Scripts.Quest;

public sealed class QuestBattleVisual : BattleVisual
{
    private readonly QuestBattleField battle;
    /// <summary>
    /// Stands between the overlay's readers and its sources, so that it can be watched before
    /// SetupForQuest; until then it stays false.
    /// </summary>
    private readonly ReactiveProperty<bool> isPanelCovered = new(false);

    public QuestBattleVisual(QuestBattleField field, QuestBattleObjectReferences objectReferences)
        : base(field, objectReferences)
    {
        battle = field;
        ShowMenuButton = field.IsEpisodeTime.Not().ToReadOnlyReactiveProperty().AddTo(LifetimeDisposables);
        // Reads ShowMenuButton, which must therefore be assigned first. The field UI hides during
        // an episode as well as during a wave change.
        ShowFieldUI = FlagStreams.All(field.IsWaveChanging.Not(), ShowMenuButton).ToReadOnlyReactiveProperty().AddTo(LifetimeDisposables);
    }

    public override IReadOnlyReactiveProperty<bool> ShowFieldUI { get; }

    public override IReadOnlyReactiveProperty<bool> ShowCommandPanelOverlay => isPanelCovered;

    /// <summary>The tutorial covers the panel while it speaks.</summary>
    public ReactiveProperty<bool> ForceCommandPanelOverlay { get; } = new(false);

    public IReadOnlyReactiveProperty<bool> ShowMenuButton { get; }

    public QuorinDynamicAsset<SceneObject> Background { get; private set; } = null!;

    public void SetupForQuest(QuestJoinResponse response)
    {
        Background = BattleBackgroundAssetMasterCache.ByBattleBackgroundAssetId[response.Quest.BackgroundAssetId].ToQuorinDynamicAsset<SceneObject>();
        // In the tutorial only an episode covers the panel, otherwise an open chat or the continue
        // offer. A battle without chat supplies a constant false in its place.
        var covers = battle.IsTutorial ? battle.IsEpisodeTime : FlagStreams.Any(battle.Chat?.IsVisible ?? Observable.Return(false), battle.User.Continue.IsContinueVisible);
        FlagStreams.Any(covers, ForceCommandPanelOverlay).Subscribe(isCovered => isPanelCovered.Value = isCovered).AddTo(LifetimeDisposables);
    }

    public void SwitchCommandPanelOverlay(bool isOverlay) => ForceCommandPanelOverlay.Value = isOverlay;
}
