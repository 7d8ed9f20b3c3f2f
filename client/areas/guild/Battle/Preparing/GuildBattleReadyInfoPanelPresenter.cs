using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Areas.News.Scenes;
using Solvane.Share.Responses.GuildBattle;

namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

/// <summary>The guild and its opponent, the time until they fight, and where the player stands.</summary>
public sealed class GuildBattleReadyInfoPanelPresenter : SolvanePresenterBase<GuildBattleReady>
{
    private const string EventPictures = "textures_guildbattlerankingevent_parts";

    [Stored]
    public UIElement RemainPanel { get; set; } = null!;

    [Stored]
    public TextElement RemainText { get; set; } = null!;

    [Stored]
    public TextElement FieldAndBattleSegment { get; set; } = null!;

    [Stored]
    public GuildBattleSide OwnGuild { get; set; } = null!;

    [Stored]
    public GuildBattleSide EnemyGuild { get; set; } = null!;

    [Stored]
    public Button NewsButton { get; set; } = null!;

    [Stored]
    public ImageElement BackGround { get; set; } = null!;

    /// <summary>There if the battle counts for the ranking event.</summary>
    [Stored]
    public ImageElement EventLogo { get; set; } = null!;

    public override void Initialize(GuildBattleReady argument, SceneSharedParameters sceneShared)
    {
        var model = argument.GuildBattleModel;
        new CompositeDisposable(
            model.RemainTime.Subscribe(ShowRemainTime),
            model.Matching.OfType<GuildBattleMatchingResponse>().Subscribe(Show),
            model.Matching.OfType<GuildBattleMatchingResponse>().Where(CountsForEvent).Take(1).SelectMany(static _ => Load("panel_deco_red")).SubscribeToImage(BackGround),
            EventLogo.ShowWhenLoaded(model.Matching.OfType<GuildBattleMatchingResponse>()
                .Select(static match => CountsForEvent(match) ? Load("logo_rankingbattle") : Observable.Return<Sprite?>(null)).Switch()),
            NewsButton.SubscribeClick(sceneShared.CanUserInput, static () => NavigationService.Current.NavigateAsync(new NewsSceneArgs(), SceneStackOperation.Push)))
            .AddTo(LifetimeDisposables);
    }

    private static IObservable<Sprite?> Load(string picture) => AssetDefinitions.Get<Sprite>($"{EventPictures}/{picture}").LoadAsync();

    private static bool CountsForEvent(GuildBattleMatchingResponse match) => GuildModel.Instance().GuildBattleEventModel.Value is
        { EventStatus: GuildBattleEventModel.GuildBattleEventStatus.Open, RankingEventModel.EntryId: var entry } && entry == match.MatchMaster?.EntryId;

    private void Show(GuildBattleMatchingResponse match)
    {
        var (segment, field) = (match.BattleGuild?.TournamentBattleNo ?? 1, match.Self?.BattleUser.CurrentFieldType ?? GuildBattleFieldType.None);
        FieldAndBattleSegment.Text = $"{Term.GuildBattle.TournamentSegment.GetTermFormat(segment)}/{Term.GuildBattle.Field.GetTermFormat(field.ToFieldName())}";
        OwnGuild.Show(match.Guild, match.BattleGuild);
        if (match.TargetGuild is { } opponent)
        {
            EnemyGuild.Show(opponent, match.TargetBattleGuild);
        }
    }

    private void ShowRemainTime(TimeSpan? time)
    {
        RemainPanel.ShowInPlace(time is not null);
        RemainText.Text = time switch
        {
            null => "",
            { Ticks: < 0 } => Term.GuildBattle.InBattle.GetTerm(),
            { } left => Term.GuildBattle.ReadyRemainTime.GetTermFormat((int)left.TotalMinutes, left.Seconds),
        };
    }
}
