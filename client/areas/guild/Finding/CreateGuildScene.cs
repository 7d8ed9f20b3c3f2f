using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Guild.Scenes;

/// <summary>Founds a guild with a name and the times of its battles.</summary>
public sealed class CreateGuildScene : GuildPageSceneBase
{
    [Stored]
    public InputField GuildName { get; set; } = null!;

    [Stored]
    public Button EditButton { get; set; } = null!;

    [Stored]
    public GuildConditionPresenter Form { get; set; } = null!;

    [Stored]
    public Button CreateButton { get; set; } = null!;

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        GuildName.Text = $"{ApplicationContext.Current.User.UserInfo.Name.Value.CutTo(TextLimits.GuildName - 1)}團";
        Form.Condition = new();

        return base.Enter(options);
    }

    /// <summary>The device's own way back always leads to the guild's screens.</summary>
    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => CanGlobalBackCore() ? GuildModelBase.NavigateOwnGuild() : Observable.ReturnUnit();

    protected override void InitializeCore()
    {
        Form.Initialize(ConditionPurpose.Entry, SceneShared);
        GuildName.CharacterLimit = TextLimits.GuildName;
        EditButton.SubscribeTap(CanUserInput, GuildName.Select).AddTo(LifetimeDisposables);
        BindClick(CreateButton, () => GuildName.Text.Length == 0 ? GuildDialogs.Tell(Term.Shared.Error, Term.Guild.InputGuildNameTitle) : Create());
    }

    protected override IObservable<Unit> Back() => ((CreateGuildSceneArgs)RawArg!).IsNormalBack ? Navigation.NavigateBackAsync(false).ToUnit() : GuildModelBase.NavigateOwnGuild();

    private IObservable<Unit> Create() => new SolvaneClient().Guild.CreateNewAsync(GuildName.Text, Form.Condition.BattleEntryId1, Form.Condition.BattleEntryId2)
        .TellRefusal()
        .Do(OwnGuild.Initialize)
        .SelectMany(static _ => Navigation.PopupAsync<SceneArgsBase>(new CreatedNewGuildSceneArgs()))
        .SelectMany(static next => Navigation.NavigateAsync(next, SceneStackOperation.Clear));
}
