using Solvane.Quorin.Areas.GuildBattle.Scripts;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.GuildBattle.Presenters;

/// <summary>Whether and when the guild fights next, and whether the player is reminded of it.</summary>
public sealed class GuildBattleEntryAndNotifyInfoPresenter : SolvanePresenterBase<GuildBattleModel>
{
    [Stored]
    public UIElement NoEntryPanel { get; set; } = null!;

    [Stored]
    public UIElement EntryPanel { get; set; } = null!;

    [Stored]
    public TextElement RemainTime { get; set; } = null!;

    [Stored]
    public ImprexizedToggle PushOnOff { get; set; } = null!;

    [Stored]
    public TextElement NextMatch { get; set; } = null!;

    public override void Initialize(GuildBattleModel argument, SceneSharedParameters sceneShared)
    {
        var user = ApplicationContext.Current.User;
        PushOnOff.Initialize(user.PushNotifySetting.Value.NotifyBeforeGuildBattle);
        new CompositeDisposable(
            user.PushNotifySetting.Subscribe(settings => PushOnOff.Selected.Value = settings.NotifyBeforeGuildBattle),
            PushOnOff.Selected.Select(static isOn => new SolvaneClient().User.UpdateEnabledNotifyGuildBattleStartAsync(isOn).OrNothing()).Switch().Subscribe(user.Update),
            argument.Matching.SubscribeToNextBattle(NextMatch),
            argument.Matching.Where(static match => match is not null).Subscribe(match =>
            {
                NoEntryPanel.Show(match!.MatchingStatus == GuildBattleMatchingStatus.NoEntry);
                EntryPanel.Show(match.MatchingStatus != GuildBattleMatchingStatus.NoEntry);
            }),
            argument.RemainTime.Where(static left => left is not null).Select(static left => Describe(left!.Value)).SubscribeToText(RemainTime)).AddTo(LifetimeDisposables);
    }

    private static string Describe(TimeSpan left) =>
        left <= TimeSpan.Zero ? Term.GuildBattle.InBattle.GetTerm() : Term.GuildBattle.ReadyRemainHourMinites.GetTermFormat(left.Hours, left.Minutes);
}
