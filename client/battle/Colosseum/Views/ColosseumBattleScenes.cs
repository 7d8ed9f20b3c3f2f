/*
 * Ties the model of a colosseum battle to the views in its scene. InitializeFieldAsync connects
 * the field presenter and then starts the field, which has the presenter build the arena;
 * InitializeViews binds the menu, the info and the operation panel to the same field. The base
 * does this for both kinds of battle, and the two scenes at the end only choose the types.
 */
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Presenters.Colosseum;
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum;
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum.EnemyBattle;
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum.PlayerBattle;
using Solvane.Share.HubResponses.Battle;
using Solvane.Share.HubResponses.Battle.Colosseum.EnemyBattle;
using Solvane.Shared.HubResponses.Battle.Colosseum.PlayerBattle;

namespace Solvane.Quorin.Areas.Battle.Scenes;

public abstract class ColosseumBattleSceneBase<TField, TFrameResponse> : BattleSceneBase<TField>
    where TField : ColosseumBattleField<TField, TFrameResponse>
    where TFrameResponse : class, IBattleFrameResponse
{
    [Stored]
    private ColosseumBattleFieldPresenterBase<TField, TFrameResponse> _fieldPresenter = null!;

    [Stored]
    private ColosseumBattleObjectReferences _referencesForModel = null!;

    [Stored]
    private ColosseumBattleMenuPresenter _battleMenuPresenter = null!;

    [Stored]
    private ColosseumBattleOperationPanelPresenter _operationPanelPresenter = null!;

    [Stored]
    public ColosseumBattleInfoPresenter BattleInfoPresenter { get; private set; } = null!;

    [Stored]
    public Button OperationPanelButton { get; private set; } = null!;

    protected override BattleFieldPresenterBase FieldPresenter => _fieldPresenter;

    protected override bool HasOpening => Field.IsFresh;

    protected override IObservable<Unit> InitializeFieldAsync()
    {
        // Has to come before the field's own initialization. It registers the presenter's answers
        // to the field's events and sets IsMessageBrokerSubscribed; without them nobody would
        // build the view when the field asks for it.
        _fieldPresenter.RegisterInitialize(Field, SceneShared, LoadingDisplay);
        return Field.InitializeAsync(_referencesForModel);
    }

    protected override void InitializeViews()
    {
        _battleMenuPresenter.Initialize(Field, SceneShared);
        BattleInfoPresenter.Initialize(Field, SceneShared);
        _operationPanelPresenter.Initialize(Field, SceneShared);
        // Opens the panel through BattleVisual, the same way that its close button and the menu's
        // Back close it.
        OperationPanelButton.SubscribeTap(CanUserInput, () => Field.BattleVisual.UpdateOperationPanelVisiblity(true)).AddTo(LifetimeDisposables);
        Field.Visual.ShowPauseMenuInSpectacle.SubscribeToShow(_battleMenuPresenter).AddTo(LifetimeDisposables);
    }
}

/// <summary>
/// The types also settle which presenter fits the base's field: here a
/// ColosseumPlayerBattleFieldPresenter, which has the same pair.
/// </summary>
public sealed class ColosseumPlayerBattleScene : ColosseumBattleSceneBase<ColosseumPlayerBattleField, ColosseumPlayerBattleFrameResponse>;

public sealed class ColosseumEnemyBattleScene : ColosseumBattleSceneBase<ColosseumEnemyBattleField, ColosseumEnemyBattleFrameResponse>;
