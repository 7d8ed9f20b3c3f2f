/*
 * Tells the player that a friend's meter is full, which reward that gave and which one follows.
 * InitializeCore ties the avatar and the reward icon to two reactive properties, and Fill puts the
 * values into them. Fill turns the count of full meters into a place in the repeating round of
 * rewards, and from that place it derives the texts and the strip of thumbnails.
 */
using Solvane.Quorin.Areas.Battle.Presenters.QuestResult;
using Solvane.Quorin.Areas.Battle.Scripts.QuestResult;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Data.Chat;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Battle.Scenes;

/// <param name="friendInfo">Whose meter has filled.</param>
/// <param name="completeCount">For which time, counted from 1.</param>
public sealed class QuestBattleResultFriendMeterCompletePopupSceneArgs(QuestResultMember friendInfo, int completeCount)
    : PopupSceneArgsBase(SceneNames.QuestBattleResultFriendMeterCompletePopup)
{
    public QuestResultMember FriendInfo => friendInfo;

    public int CompleteCount => completeCount;
}

/// <summary>The reward of a friendship's full meter, among those that come before and after it.</summary>
public sealed class QuestBattleResultFriendMeterCompletePopupScene : ArgumentPopupSceneBase<QuestBattleResultFriendMeterCompletePopupSceneArgs>
{
    private const int Cells = 10;
    private const int CellsPerLine = 5;

    /// <summary>
    /// The icons are bound to these two properties once, so a new value is enough to change what
    /// they show.
    /// </summary>
    private readonly ReactiveProperty<AvatarIconParameter?> face = new();
    private readonly ReactiveProperty<ISolvaneObject?> reward = new();

    [Stored]
    public TextElement PopupTitleText { get; set; } = null!;

    [Stored]
    public TextElement GetRewardInfoText { get; set; } = null!;

    [Stored]
    public TextElement NextRewardText { get; set; } = null!;

    [Stored]
    public AvatarIconPresenter AvatarIcon { get; set; } = null!;

    [Stored]
    public TextElement FriendNameText { get; set; } = null!;

    [Stored]
    public TextElement GetRewardNum { get; set; } = null!;

    [Stored]
    public SolvaneObjectIconPresenter GetRewardIcon { get; set; } = null!;

    [Stored]
    public PanelBase RewardListRoot { get; set; } = null!;

    [Stored]
    public ButtleResultFriendMeterRewardItemThumbnailPresenter ListItemTemplate { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        AvatarIcon.Initialize(face, SceneShared);
        GetRewardIcon.Initialize(reward, SceneShared);
        RegisterAsDefaultCancelButton(OkButton);
    }

    protected override void Fill(QuestBattleResultFriendMeterCompletePopupSceneArgs args)
    {
        // The rewards go round. The strip begins with the line of the one just won.
        var round = FriendMeterRewardMasterCache.BySelectId[FriendMeterRewardMasterCache.SelectId].OrderBy(static row => row.MaxCount).ToArray();
        // The count starts at 1 and the index at 0. With 10 rewards the 12th time gives 11 % 10 =
        // 1, the second reward. The round must have at least one row, or the remainder fails.
        var won = (args.CompleteCount - 1) % round.Length;
        (face.Value, reward.Value) = (args.FriendInfo.Face, At(won));
        FriendNameText.Text = args.FriendInfo.UserData.User.Name;
        // Reads the name back from the text set just above, so that line has to come first.
        PopupTitleText.Text = Term.Quest.FriendMeterAdded.GetTermFormat(FriendNameText.Text);
        GetRewardNum.Text = $"{Term.Shared.Multiple.GetTerm()}{At(won).Num}";
        GetRewardInfoText.Text = Term.Quest.GetSubject.GetTermFormat(At(won).Name);
        NextRewardText.Text = Term.Quest.FriendMeterNextReward.GetTermFormat(At(won + 1).Name);
        // With won = 7 the division gives 5, so the strip shows steps 5 to 14. Won and next are
        // judged by step and not by reward: in a round of 10, step 10 is the first reward again
        // but does not count as won. The next step is at most five cells after the start, so it is
        // always on the strip.
        RewardListRoot.Refill(
            ListItemTemplate, Enumerable.Range(won / CellsPerLine * CellsPerLine, Cells), (cell, step) => cell.Initialize(new(At(step), step <= won, step == won + 1), SceneShared));

        // Steps past the end begin the round again, so callers may ask for won + 1 without a
        // check.
        ISolvaneObject At(int step) => SolvaneObjectBase.Create(round[step % round.Length].SolvaneObject);
    }
}
