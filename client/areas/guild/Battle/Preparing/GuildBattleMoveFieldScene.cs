using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Presenters;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

/// <summary>Where everybody stands in the battle that is about to begin. On leaving it, the player hears what has changed meanwhile.</summary>
public sealed class GuildBattleMoveFieldScene : ReadySceneBase
{
    private readonly ReactiveProperty<GuildBattleFieldType> fieldType = new(GuildBattleFieldType.Ace);

    /// <summary>A tab for each field.</summary>
    [Stored]
    public TabGroupPresenter FieldSelector { get; set; } = null!;

    [Stored]
    public GuildBattleFieldPlayerListPresenter GuildBattleFieldPlayerListPresenter { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.None;

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => CanGlobalBackCore() && Model.Matching.Value?.Self is { BattleUser: var self }
        ? new SolvaneClient().GuildBattle.MoveCountSinceLastAccessAsync(self.CurrentFieldType, self.CurrentFieldPosition).DefaultIfEmpty().SelectMany(moves => moves switch
        {
            { IsMoveOwnPosition: true } => Navigation.PopupAsync<bool>(new ChangedMoveFieldSceneArgs()).SelectMany(stays =>
            {
                if (!stays)
                {
                    return base.GlobalBack(backType);
                }

                Model.UpdateMatching(moves.Matching);
                return Observable.ReturnUnit();
            }),
            { Count: not 0 } => GuildDialogs.Tell(Term.GuildBattle.MoveFieldLogTitle, Term.GuildBattle.MoveFieldLogMessage, $"{moves.Count}").SelectMany(_ => base.GlobalBack(backType)),
            _ => base.GlobalBack(backType),
        })
        : base.GlobalBack(backType);

    protected override void InitializeCore()
    {
        base.InitializeCore();
        FieldSelector.InitializePages(GuildBattleFieldType.Ace, SceneShared);
        GuildBattleFieldPlayerListPresenter.Initialize(new(Model, fieldType), SceneShared);
        new CompositeDisposable(
            OfferOpenFields(FieldSelector),
            FieldSelector.Chosen<GuildBattleFieldType>().Subscribe(field => fieldType.Value = field)).AddTo(LifetimeDisposables);
    }
}
