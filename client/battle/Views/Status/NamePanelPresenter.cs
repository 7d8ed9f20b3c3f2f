using Solvane.Quorin.Areas.Battle.Scripts;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>
/// The plate behind a player's name. Against monsters only the player whom the user operates has one, in the colour of the role;
/// where players meet players, all have, and its colour tells the sides apart.
/// </summary>
public sealed class NamePanelPresenter : SolvanePresenterBase<Player>
{
    [Stored]
    private Image _panelImage = null!;

    /// <summary>By role, beginning with none.</summary>
    [Stored]
    private Color[] _colors = [];

    [Stored]
    private Color ownColor = Color.White;

    [Stored]
    private Color friendColor = Color.White;

    [Stored]
    private Color foeColor = Color.White;

    public override void Initialize(Player player, SceneSharedParameters sceneShared)
    {
        var hasRivals = player.BattleField.EnemySide is Party<Player>;
        player.BattleField.CurrentPlayer.Player.Select(operated => operated?.Id == player.Id).Subscribe(isOperated =>
        {
            _panelImage.Show(isOperated || hasRivals);
            _panelImage.Color = !hasRivals ? _colors.ElementAtOrDefault((int)player.RoleType) : isOperated ? ownColor : player.IsFriendlyMember ? friendColor : foeColor;
        }).AddTo(LifetimeDisposables);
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
