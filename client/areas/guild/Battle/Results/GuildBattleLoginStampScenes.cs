using Solvane.Quorin.Areas.GuildBattle.Presenters;
using Solvane.Quorin.Areas.GuildBattle.Scripts;

namespace Solvane.Quorin.Areas.GuildBattle.Scenes;

/// <summary>The player's card, with a stamp for each tournament that they have fought in.</summary>
public abstract class GuildBattleLoginStampSceneBase<TArgs> : ShowingPopupSceneBase<TArgs>
    where TArgs : PopupSceneArgsBase
{
    [Stored]
    public GuildBattleLoginStampCollectionPresenter StampCard { get; set; } = null!;

    [Stored]
    public TextElement UserName { get; set; } = null!;

    protected override void InitializeViews() => ApplicationContext.Current.User.UserInfo.Name.SubscribeToText(UserName).AddTo(LifetimeDisposables);

    protected sealed override void Fill(TArgs args) => StampCard.Initialize(CreateModel(args), SceneShared);

    protected abstract GuildBattleLoginStampModel CreateModel(TArgs args);
}

/// <summary>Presses a new stamp. A battle waits behind the popup, so it doesn't wait for ever.</summary>
public sealed class GuildBattleLoginStampScene : GuildBattleLoginStampSceneBase<GuildBattleLoginStampSceneArgs>
{
    private const float Patience = 15;

    private readonly SerialDisposable closing = new();

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        closing.Disposable = Observable.Timer(Patience).SelectMany(_ => CancelDefault()).Subscribe();

        return base.Enter(options);
    }

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        closing.Disposable = null;

        return base.Leave(options);
    }

    protected override void InitializeViews()
    {
        closing.AddTo(LifetimeDisposables);
        base.InitializeViews();
    }

    protected override GuildBattleLoginStampModel CreateModel(GuildBattleLoginStampSceneArgs args) => new(args.StampInfo.StampResponse, args.StampInfo.StampNum, IsStampedNow: true);
}

public sealed class RecentlyGuildBattleLoginStampScene : GuildBattleLoginStampSceneBase<RecentlyGuildBattleLoginStampSceneArgs>
{
    protected override GuildBattleLoginStampModel CreateModel(RecentlyGuildBattleLoginStampSceneArgs args) => new(args.StampInfo, args.StampInfo.StampNum, IsStampedNow: false);
}
