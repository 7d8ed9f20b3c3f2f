using Solvane.Quorin.Areas.GuildBattle.Presenters;
using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scenes;

namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

/// <summary>In which role and with which decks the player fights for the guild. The tour of the guild ends here.</summary>
public sealed class GuildBattleDeckSelectScene : PreparationSceneBase
{
    [Stored]
    public GuildBattleDeckSelectPresenter Decks { get; set; } = null!;

    [Stored]
    public TextElement NextMatch { get; set; } = null!;

    private GuildBattleModel Model => field ??= new GuildBattleModel(this).AddTo(LifetimeDisposables);

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        if (ApplicationContext.Current.Tutorial is { GuildTutorialStatus: > GuildTutorialStatus.AfterJoined, IsGuildBattleTutorialStatusEnd: false } tutorial)
        {
            var lesson = new ScreenLesson(this);
            lesson.Begin(
                lesson.Tell(Words("最後，來設定公會戰中使用的牌組吧\n")),
                lesson.Tell(Words("使用牌組可於公會戰主頁的\n「公會戰使用牌組」中\n隨時進行變更")),
                Observable.Defer(tutorial.UpdateGuildBattleTutorialStatus));
        }
    }

    protected override IObservable<Unit> FetchAsync() => Model.Refresh();

    protected override void InitializeCore()
    {
        Decks.Initialize(Unit.Default, SceneShared);
        Model.Matching.SubscribeToNextBattle(NextMatch).AddTo(LifetimeDisposables);
    }

    protected override void Fill(Arrival arrival) => Decks.ShowDecks();

    private static TutorialMessageBoxSceneArgs Words(string body) => new("公會", body, VerticalAlignment.Center);
}
