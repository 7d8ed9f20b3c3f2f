using Solvane.Quorin.Areas.Battle.Scripts;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>The plate behind the name of the player whom the user operates, in the colour of the role.</summary>
public sealed class NamePanelPresenter : SolvanePresenterBase<Player>
{
    [Stored]
    private Image _panelImage = null!;

    /// <summary>By role, beginning with none.</summary>
    [Stored]
    private Color[] _colors = [];

    public override void Initialize(Player player, SceneSharedParameters sceneShared)
    {
        _panelImage.Color = _colors.ElementAtOrDefault((int)player.RoleType);
        player.BattleField.CurrentPlayer.Player.Select(operated => operated?.Id == player.Id).SubscribeToShow(_panelImage).AddTo(LifetimeDisposables);
    }
}

/// <summary>A mark for each of those who aim at a member, by where they stand.</summary>
public sealed class PlayerTargetedIconPresenter : SolvanePresenterBase<IReadOnlyReactiveCollection<BattleMember>>
{
    [Stored]
    public Graphic[] Icons { get; private set; } = [];

    public override void Initialize(IReadOnlyReactiveCollection<BattleMember> targetingMembers, SceneSharedParameters sceneShared) =>
        targetingMembers.ObserveCountChanged(true).Subscribe(_ =>
        {
            foreach (var (position, icon) in Icons.Index())
            {
                icon.Show(targetingMembers.Any(member => member.Position == position));
            }
        }).AddTo(LifetimeDisposables);
}
