/*
 * Celebrates a new rank. Fill looks up the levels before and after the battle and writes what
 * changed: rank, maximum AP, job points and current AP. OnReady dresses the avatar in the job of
 * the player's current deck, plays the sound and starts the motion of the new rank. Leave takes
 * the job off the avatar again.
 */
using Solvane.Quorin.Areas.Battle.Presenters.QuestResult;
using Solvane.Quorin.Areas.Battle.Scripts.QuestResult;
using Solvane.Quorin.Data.User;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Battle.Scenes;

public sealed class QuestBattleResultRankUpPopupSceneArgs(QuestResultModel resultModel) : PopupSceneArgsBase(SceneNames.QuestBattleResultRankUpPopup)
{
    public QuestResultModel ResultModel => resultModel;
}

/// <summary>The player's avatar cheers for a new rank, above what it brings.</summary>
public sealed class QuestBattleResultRankUpPopupScene : ArgumentPopupSceneBase<QuestBattleResultRankUpPopupSceneArgs>
{
    private const double SecondsToNewRank = 0.5;

    [Stored]
    public TextElement BeforLevelText { get; set; } = null!;

    [Stored]
    public TextElement AfterLevelText { get; set; } = null!;

    [Stored]
    public TextElement HearApLabelText { get; set; } = null!;

    [Stored]
    public TextElement ApText { get; set; } = null!;

    [Stored]
    public TextElement CurrentApText { get; set; } = null!;

    [Stored]
    public TextElement JobPointText { get; set; } = null!;

    [Stored]
    public UIElement MaxApUpDisp { get; set; } = null!;

    [Stored]
    public UIElement Light { get; set; } = null!;

    [Stored]
    public AvatarView AvatarRoot { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        var player = Args.ResultModel.Result.AfterUser;
        // The role and deck number come from the result's user, but the deck itself from the deck
        // manager of the application's user, which must know that deck.
        var jobId = ApplicationContext.Current.User.DeckManager.GetDeck(player.CurrentRoleType, player.CurrentDeckId).Job.JobId;
        SolvaneAudioPlayer.SE.Play("SE_0305");
        (AvatarRoot.Greeting, AvatarRoot.JobId) = (AvatarActionState.Glad, jobId);
        // Each motion starts when the one before it has ended: the stamp at 0.5 seconds, the flash
        // at about 0.75. The chain is tied to the scene and holds nothing else up.
        Observable.Timer(SecondsToNewRank).SelectMany(_ => AfterLevelText.StampAsync()).SelectMany(_ => Light.FlashAsync()).Beside(this);
    }

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        // Done before the base begins to leave. OnReady sets the job anew whenever it runs.
        AvatarRoot.JobId = 0;

        return base.Leave(options);
    }

    protected override void InitializeCore() => RegisterAsDefaultCancelButton(CloseButton, static () => NavigationService.Current.NavigateBackWithUnloadSelfAsync(Unit.Default));

    protected override void Fill(QuestBattleResultRankUpPopupSceneArgs args)
    {
        var (rank, player) = (args.ResultModel.UserExpGauge, args.ResultModel.Result.AfterUser);
        var (before, after) = (UserLevelMasterCache.ByLevel[rank.BeforLevel], UserLevelMasterCache.ByLevel[rank.AfterLevel]);
        // Adds up every level gained, not just the last. From 10 to 13 the range is 11, 12 and 13;
        // the old level is left out because it was reached before. The new level must not be below
        // the old one, since a negative count makes Range throw.
        var jobPoints = Enumerable.Range(before.Level + 1, after.Level - before.Level).Sum(static level => UserLevelMasterCache.ByLevel[level].JobPoint);
        var gain = SolvaneColor.UIFontColor.Viridian.ConvertColorCode();
        (BeforLevelText.Text, AfterLevelText.Text) = ($"{before.Level}", $"{after.Level}");
        // The term takes the colour code as its argument, so the colouring is part of the
        // translated text.
        HearApLabelText.Text = Term.Quest.StaminaFullHealInfo.GetTermFormat(gain);
        ApText.Text = $"{Term.Shared.Max.GetTerm()} {before.MaxAP} {Term.Shared.RightArrow.GetTerm()} <color={gain}>{after.MaxAP}</color>";
        JobPointText.Text = $"<color={gain}>{jobPoints:#,0}</color>";
        // AP may exceed the maximum, and only then is it coloured: 150 / 120 is orange, 120 / 120
        // is plain.
        CurrentApText.Text = player.UserAp.Ap > player.MaxAp ? $"<color={SolvaneColor.UIFontColor.OrangeForLight.ConvertColorCode()}>{player.UserAp.Ap}</color> / {player.MaxAp}" : $"{player.UserAp.Ap} / {player.MaxAp}";
        // A rank can rise without raising the maximum AP, and then the notice stays away.
        MaxApUpDisp.Show(after.MaxAP > before.MaxAP);
    }
}
