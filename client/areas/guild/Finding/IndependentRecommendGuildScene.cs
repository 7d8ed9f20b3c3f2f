using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Guild;

namespace Solvane.Quorin.Areas.Guild.Scenes;

public sealed class IndependentRecommendGuildSceneArgs(GuildScaleId scale, int[] battleEntryIds) : SolvaneSceneArgsBase(SceneNames.IndependentRecommendGuild)
{
    public GuildScaleId Scale => scale;

    public int[] BattleEntryIds => battleEntryIds;
}

/// <summary>The guilds that the server finds for the player's answers. Without any, the player is invited to found one.</summary>
public sealed class IndependentRecommendGuildScene : GuildListSceneBase<GuildResponse>
{
    private const int InvitingStampId = 10102088;

    private bool isLastPage;

    [Stored]
    public Button CreateGuildButton { get; set; } = null!;

    [Stored]
    public ImageElement Image { get; set; } = null!;

    protected override Enum EmptyText => Term.Guild.NotFoundRecommendGuild;

    /// <summary>After the last come the best again.</summary>
    protected override int NextPage => isLastPage ? 1 : base.NextPage;

    private IndependentRecommendGuildSceneArgs Args => (IndependentRecommendGuildSceneArgs)RawArg!;

    public override IObservable<Unit> Enter(NavigationOptions options) => base.Enter(options).Do(_ =>
    {
        var tutorial = ApplicationContext.Current.Tutorial!;
        if (tutorial.GuildTutorialStatus == GuildTutorialStatus.None)
        {
            var words = Items.Value.Length == 0 ? Term.Guild.YouHaveGuildMasterPotential : Term.Guild.FoundGuildsWhichFitYou;
            ScreenLesson.Run(new ScreenLesson(this).Tell(ScreenLesson.Words(Term.Guild.Guild, words, VerticalAlignment.Bottom)), Observable.Defer(tutorial.UpdateGuildTutorialStatus)).Subscribe().AddTo(LifetimeDisposables);
        }
    });

    protected override void InitializeCore()
    {
        base.InitializeCore();
        Link(CreateGuildButton, static () => new CreateGuildSceneArgs());
        Image.ShowStamp(InvitingStampId).AddTo(LifetimeDisposables);
        Items.Subscribe(found => CreateGuildButton.Show(found.Length == 0)).AddTo(LifetimeDisposables);
    }

    protected override IObservable<(GuildResponse[] Items, int Page)> FetchAsync(int number) =>
        new SolvaneClient().Guild.SearchRecommendGuildsAsync(Args.Scale, Args.BattleEntryIds, number).Select(reply =>
        {
            List.ShowCaption(reply.GuildResponsies.Length == 0 ? "" : Term.Guild.FoundRecommendGuild.GetTerm());
            isLastPage = !reply.NextPagePossible;
            return (reply.GuildResponsies, reply.Page);
        });

    protected override void AddRow(GuildResponse item) =>
        AddCard(new() { Model = item, ActionTitle = Term.Guild.Petition }, () => OtherGuildModel.JoinRequest(item.Name, item.GuildId, RequestSearch, null));
}
