/*
 * Adds to the common battle visual a background and a command panel overlay that follows the
 * chat's visibility.
 */
using Solvane.Quorin.Data.Battle;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Battle.Scripts.Guild;

public class GuildBattleVisual(BattleField field, GuildBattleObjectReferences objectReferences) : BattleVisual(field, objectReferences)
{
    private readonly ReactiveProperty<bool> isPanelCovered = new(false);

    public override IReadOnlyReactiveProperty<bool> ShowFieldUI { get; } = new ReactiveProperty<bool>(true);

    /// <summary>The chat is open.</summary>
    public override IReadOnlyReactiveProperty<bool> ShowCommandPanelOverlay => isPanelCovered;

    /// <summary>
    /// Takes the cache's first entry whatever the battle, and throws during construction if the
    /// cache is empty.
    /// </summary>
    public QuorinDynamicAsset<SceneObject> Background { get; } =
        GuildBattleBackgroundAssetMasterCache.ByBattleBackgroundAssetId.Values.First().ToQuorinDynamicAsset<SceneObject>();

    /// <summary>
    /// Needs an opened chat, so InitializeCore calls it only after waiting for the chat room.
    /// </summary>
    public void SetupForGuild(BattleChat chat) => chat.IsVisible.Subscribe(isVisible => isPanelCovered.Value = isVisible).AddTo(LifetimeDisposables);
}
