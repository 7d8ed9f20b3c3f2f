using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Tools;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>The skills of a held friend.</summary>
public sealed class PlayerSimpleDeckInfoFieldUIPresenter : HeldInfoPresenter<SimpleDeckInfo>
{
    [Stored]
    private SimpleViewableCommandSkillButtonPresenter _tileTemplate = null!;

    /// <summary>Lays out the ten skills of the deck, and then the two of the job.</summary>
    [Stored]
    private Transform _tiles = null!;

    [Stored]
    public RoleAndJobPresenter RoleAndJobPresenter { get; private set; } = null!;

    public override void Initialize(SimpleDeckInfo deck, SceneSharedParameters sceneShared)
    {
        ShowWhile(deck.Player.SimpleDeckInfoVisible, deck.Player);
        RoleAndJobPresenter.Initialize(deck.Player, sceneShared);

        // Most decks are never looked at.
        deck.Player.SimpleDeckInfoVisible.WhenTrue().Subscribe(_ =>
        {
            foreach (var skill in deck.SimpleViewableCommandSkils.Values.Concat(deck.SimpleViewableJobSkils.Values))
            {
                _tileTemplate.Copy(_tiles).Initialize(skill, sceneShared);
            }

            QuorinUtility.SetLayer(SceneObject, _tiles.SceneObject, true);
        }).AddTo(LifetimeDisposables);
    }
}
