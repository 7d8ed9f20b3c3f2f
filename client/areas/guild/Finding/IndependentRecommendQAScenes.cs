using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Data.General;

namespace Solvane.Quorin.Areas.Guild.Scenes;

public sealed class IndependentRecommendQAEntryTimeSceneArgs() : SolvaneSceneArgsBase(SceneNames.IndependentRecommendQAEntryTimeScene);

public sealed class IndependentRecommendQAScaleSceneArgs(int[] battleEntryIds) : SolvaneSceneArgsBase(SceneNames.IndependentRecommendQAScaleScene)
{
    public int[] BattleEntryIds => battleEntryIds;
}

/// <summary>Asks when the player would like to fight.</summary>
public sealed class IndependentRecommendQAEntryTimeScene : QuestionSceneBase<int>
{
    protected override (int Value, string Label)[] Options =>
        [.. GuildBattleEntryMasterCache.All.Select(static entry => (entry.EntryId, GuildTexts.OfEntry(entry.EntryId)))];

    protected override bool AllowsNoAnswer => true;

    protected override int ExpectedAnswer => 1200;

    private ScreenLesson Lesson => field ??= new(this);

    public override IObservable<Unit> Enter(NavigationOptions options) => base.Enter(options).Do(_ =>
    {
        if (IsTutorial)
        {
            ScreenLesson.Run(Lesson.Tell(ScreenLesson.Words(Term.Guild.Guild, Term.Guild.SelectBattleTime))).Subscribe().AddTo(LifetimeDisposables);
        }
    });

    protected override SceneArgsBase Next(int answer) => new IndependentRecommendQAScaleSceneArgs([answer]);

    protected override IObservable<Unit> Back() => GuildModelBase.NavigateOwnGuild();
}

/// <summary>Asks how large a guild the player would like.</summary>
public sealed class IndependentRecommendQAScaleScene : QuestionSceneBase<GuildScaleId>
{
    protected override (GuildScaleId Value, string Label)[] Options =>
        [(GuildScaleId.Small, Term.Guild.ScaleSmall.GetTerm()), (GuildScaleId.Midium, Term.Guild.ScaleMidium.GetTerm()), (GuildScaleId.Large, Term.Guild.ScaleLarge.GetTerm())];

    protected override GuildScaleId ExpectedAnswer => GuildScaleId.Small;

    protected override SceneArgsBase Next(GuildScaleId answer) => new IndependentRecommendGuildSceneArgs(answer, ((IndependentRecommendQAScaleSceneArgs)RawArg!).BattleEntryIds);
}
