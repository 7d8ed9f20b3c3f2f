/*
 * Shows the reply to a mix as two pages of one popup. Fill prepares both, the luck with its
 * bonuses and the reward materials, and Turn decides which one is visible. The submit button runs
 * GoOn, which turns to the rewards while hasRewardsToShow is set and otherwise closes. In the
 * lesson OnReady also runs the guide's words, and GoOn goes on after closing to a summary, a
 * status update and the crafter's top scene.
 */
using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scenes;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Logics.Skill;
using Solvane.Share.Responses.Accessory;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

using Solvane.Quorin.Areas.Accessory.Scripts;

public sealed class AccessoryMixMaterialResultSceneArgs(AccessoryMixResultResponse result) : PopupSceneArgsBase(SceneNames.AccessoryMixMaterialSelectResult)
{
    public AccessoryMixResultResponse Result => result;
}

/// <summary>What a mix has brought: the new luck with its bonuses, then any materials that were left over.</summary>
public sealed class AccessoryMixMaterialResultScene : ArgumentPopupSceneBase<AccessoryMixMaterialResultSceneArgs>
{
    private ScreenLesson? lesson;
    /// <summary>
    /// True while the reward page is still to come. Fill sets it from the reply and turning to the
    /// rewards clears it, so the next submit closes the popup.
    /// </summary>
    private bool hasRewardsToShow;
    /// <summary>
    /// Kept for Turn, which writes the heading of either page. Fill must set it before it calls
    /// Turn.
    /// </summary>
    private string luckHeader = "";

    [Stored]
    public UIElement LuckBonusPanel { get; set; } = null!;

    [Stored]
    public AccessoryThumbnailLightPresenter Picture { get; set; } = null!;

    [Stored]
    public TextElement LuckBonusHeader { get; set; } = null!;

    [Stored]
    public TextElement AfterLuck { get; set; } = null!;

    [Stored]
    public UIElement LimitbreakInfo { get; set; } = null!;

    [Stored]
    public TextElement LuckBonusLeft { get; set; } = null!;

    [Stored]
    public TextElement LuckBonusRight { get; set; } = null!;

    [Stored]
    public AccessoryYieldPanel MixRewardPanel { get; set; } = null!;

    [Stored]
    public Button Submit { get; set; } = null!;

    private static bool IsLesson => ApplicationContext.Current.Tutorial!.IsMixTutorial;

    public override void OnReady(NavigationOptions options)
    {
        base.OnReady(options);
        if (IsLesson)
        {
            // A second OnReady uses the same guide again, though the steps are run anew.
            lesson ??= new(this);
            ScreenLesson.Run(
                Observable.NextFrame(),
                lesson.Tell(ScreenLesson.Words(Term.Accessory.TutorialAccessoryMixMaterialResultTitle1, Term.Accessory.TutorialAccessoryMixMaterialResultBody1, VerticalAlignment.Bottom), () => Picture),
                lesson.Tell(ScreenLesson.Words(Term.Accessory.TutorialAccessoryMixMaterialResultTitle2, Term.Accessory.TutorialAccessoryMixMaterialResultBody2, VerticalAlignment.Bottom)))
                .Subscribe().AddTo(LifetimeDisposables);
        }
    }

    protected override void InitializeCore() => RegisterAsDefaultCancelButton(Submit, GoOn);

    protected override void Fill(AccessoryMixMaterialResultSceneArgs args)
    {
        var (piece, before) = (new Accessory(args.Result.AfterBaseAccessory), args.Result.BeforeLuck);
        // Exactly at the ordinary cap, not beyond it. With a cap of 50, a luck of 50 gets the mark
        // and the info panel, while 49 and 51 get neither.
        var isAtCap = piece.Luck == piece.MaxNormalMixLuck;
        Picture.ShowAccessory(piece);
        // The type is that of the accessory after the mix. One that is now LimitBroken gets a
        // fixed heading, any other the gain: from 12 to 18 it says 6.
        luckHeader = piece.MixType == AccessoryMixType.LimitBroken
            ? Term.Accessory.AccessoryLimitBreakMixFinish.GetTerm()
            : Term.Accessory.AccessoryMixLuckBonusHeader.GetTermFormat(piece.Luck - before);
        AfterLuck.Text = Term.Accessory.AccessoryMixLuckBonusAfterLuck.GetTermFormat(piece.Name, $"{piece.Luck}{(isAtCap ? Term.Accessory.AccessoryMaxNormal.GetTerm() : "")}");
        LimitbreakInfo.Show(isAtCap);
        SetLuckBonusText(piece, before);
        MixRewardPanel.ShowThings(args.Result.MixRewardMaterialResponse.Select(static material => AccessoryMaterialObject.CreateByMaterialIdAndNum(material.AccessoryMaterialId, material.Num)), SceneShared);
        // Has to come before Turn(false), which shows the luck page first and leaves this flag as
        // it is.
        hasRewardsToShow = args.Result.MixRewardMaterialResponse.Length > 0;
        Turn(toRewards: false);
    }

    private void SetLuckBonusText(Accessory piece, int luckBefore)
    {
        var steps = piece.LuckBonusResponses;
        // The full set of skills decides the lines, and each is then looked up at the old and the
        // new luck. A bonus that is not reached yet therefore still has its line. With no skills,
        // the left text says that there are none and the right one stays empty.
        var lines = steps.SumAt(null).Select(full => (Before: Find(full, luckBefore), After: Find(full, piece.Luck), Full: full)).ToArray();
        LuckBonusLeft.Text = lines.Length == 0 ? Term.Accessory.NothingLuckBonus.GetTerm() : string.Join('\n', lines.Select(static line => line.Full.Name));
        LuckBonusRight.Text = string.Join('\n', lines.Select(line =>
        {
            // Only a rate that has risen is coloured. Going from 0 to 5 it is, staying at 5 it is
            // not.
            var after = line.Before.Rate < line.After.Rate ? line.After.FormatRate().ToEnclosedInColorTag(SolvaneColor.UIFontColor.Warning) : line.After.FormatRate();
            return $"{line.Before.FormatRate()} {Term.Shared.RightArrow.GetTerm()} {after} / {line.Full.FormatRate()}";
        }));

        // A skill that is missing at this luck counts as a rate of 0, so that before and after can
        // be compared.
        SupportSkill Find(SupportSkill kind, int luck) =>
            steps.SumAt(luck).FirstOrDefault(skill => skill.SupportSkillTypeId == kind.SupportSkillTypeId) ?? new(kind.SupportSkillTypeId, 0);
    }

    private void Turn(bool toRewards)
    {
        LuckBonusPanel.Show(!toRewards);
        MixRewardPanel.Show(toRewards);
        LuckBonusHeader.Text = toRewards ? "合成報酬" : luckHeader;
        // Turning to the rewards clears the flag, and turning to the luck page keeps its value.
        hasRewardsToShow &= !toRewards;
    }

    /// <summary>
    /// With rewards to come, the popup is hidden, turned while out of sight and shown again,
    /// without closing. In the lesson each step waits for the one before, so the tutorial status
    /// moves on only after the summary. IsLesson is read when the button is pressed, before that
    /// update can change it.
    /// </summary>
    private IObservable<Unit> GoOn() => hasRewardsToShow ? SceneShared.TriggerBroker.Publish(PopupHide).Do(_ => Turn(toRewards: true)).SelectMany(_ => SceneShared.TriggerBroker.Publish(PopupShow))
        : !IsLesson ? CloseAsync()
        : CloseAsync()
            .SelectMany(static _ => NavigationService.Current.ShowPopupAsync(new TutorialSummaryPopupSceneArgs(TutorialSummaryPopupType.Craft)))
            .SelectMany(static _ => Accessory.UpdateNextAccessoryTutorialStatus())
            .SelectMany(static _ => NavigationService.Current.NavigateAsync(new CrafterTopSceneArgs(), SceneStackOperation.Clear));
}
