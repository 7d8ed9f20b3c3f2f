using Solvane.Quorin.Areas.Quest.Scripts.Mission;
using Solvane.Quorin.Areas.Quest.Scripts.Selection;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Quest.Presenters.Selection;

/// <summary>The name of a battle quest, what it costs and what it allows.</summary>
public sealed class BattleQuestHeaderPresenter : SolvanePresenterBase<BattleQuestHeader>
{
    private readonly ReactiveCollection<MissionLevelElement> missions = [];

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement QuestNumberText { get; set; } = null!;

    [Stored]
    public UIElement StaminumElement { get; set; } = null!;

    [Stored]
    public TextElement StaminumText { get; set; } = null!;

    /// <summary>Says that it costs nothing this time.</summary>
    [Stored]
    public UIElement StaminumCampaignImageElement { get; set; } = null!;

    [Stored]
    public UIElement RestCountElement { get; set; } = null!;

    [Stored]
    public TextElement RestCountLabelText { get; set; } = null!;

    [Stored]
    public TextElement RestCountText { get; set; } = null!;

    [Stored]
    public UIElement PowerLimitElement { get; set; } = null!;

    [Stored]
    public TextElement PowerLimitText { get; set; } = null!;

    [Stored]
    public TextElement ContinueText { get; set; } = null!;

    [Stored]
    public RoleIconRow RoleLimitationElement { get; set; } = null!;

    [Stored]
    public MissionLevelIconsPresenter MissionLevelIcons { get; set; } = null!;

    public override void Initialize(BattleQuestHeader header, SceneSharedParameters sceneShared) => Initialize(header.Quest, sceneShared);

    public void Initialize(IObservable<IBattleQuest?> quests, SceneSharedParameters sceneShared)
    {
        MissionLevelIcons.Initialize(missions, sceneShared);
        quests.OfType<IBattleQuest>().Subscribe(Fill).AddTo(LifetimeDisposables);
    }

    private void Fill(IBattleQuest quest)
    {
        (NameText.Text, QuestNumberText.Text) = (quest.Name, quest.QuestNumber);
        Write(StaminumElement, StaminumText, quest.Staminum);
        Write(RestCountElement, RestCountText, quest.RestCount);
        Write(PowerLimitElement, PowerLimitText, quest.HasLevelUpperBound ? quest.LevelUpperBoundValue : "");
        StaminumCampaignImageElement.Show(quest.IsApFree);
        RestCountLabelText.Text = (quest.IsRareMonster ? Term.Quest.RareMonsterRestCountText : Term.Quest.RestCountText).GetTerm();
        ContinueText.Text = quest.MaxContinueCount == 0 ? "不可".ToEnclosedInColorTag(SolvaneColor.UIFontColor.Warning) : $"{quest.MaxContinueCount}次";
        RoleLimitationElement.Show(quest.RoleLimitation.HasLimitedRole);
        RoleLimitationElement.Mark(quest.RoleLimitation.CanJoin);
        missions.Refill(quest.Missions);

        static void Write(UIElement place, TextElement text, string value)
        {
            place.Show(value.Length > 0);
            text.Text = value;
        }
    }
}
