/*
 * Lists a deck's support skills in a popup, with tabs for all of them, the members', the job's and
 * the accessories'. A change of tab runs CreateList, which fills a plain list and three job
 * sections through List; the sections get skills only on the job tab, the plain list only on the
 * others. Fill starts the first listing by forcing tab 0 to notify, which needs the subscription
 * from InitializeViews.
 */
using Solvane.Quorin.Areas.Deck.Presenters;
using Solvane.Quorin.Areas.Deck.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Share.Logics.Skill;

namespace Solvane.Quorin.Areas.Deck.Scenes;

public sealed class DeckSupportSkillListSceneArgs(DeckBase deck) : DialogPageSceneArgsBase(SceneNames.DeckSupportSkillList)
{
    public DeckBase Deck => deck;
}

/// <summary>The support skills at work in a deck, those of one type added up: all of them, or by where they come from.</summary>
public sealed class DeckSupportSkillListScene : ShowingPopupSceneBase<DeckSupportSkillListSceneArgs>
{
    private const int ArticleId = 400150;
    private const int MemberTab = 1;
    private const int JobTab = 2;
    private const int AccessoryTab = 3;

    /// <summary>
    /// The order counts: Zip pairs these by index with jobSkillTitles and jobSkillParents.
    /// </summary>
    private static readonly JobBoardNodeType[] jobSections = [JobBoardNodeType.JobSpSkill, JobBoardNodeType.RoleSpSkill, JobBoardNodeType.SpSkill];

    [Stored]
    private TabGroupPresenter tabGroupPresenter = null!;

    [Stored]
    private ScrollViewer scrollViewer = null!;

    [Stored]
    private PanelBase skillParent = null!;

    /// <summary>For the skills of the job, of its role and of all jobs.</summary>
    [Stored]
    private UIElement[] jobSkillTitles = [];

    /// <inheritdoc cref="jobSkillTitles"/>
    [Stored]
    private PanelBase[] jobSkillParents = [];

    [Stored]
    private DeckSupportSkillPresenter skillPrefab = null!;

    [Stored]
    private UIElement emptyInfo = null!;

    [Stored]
    private HelpPromptButtonPresenter helpPromptButtonPresenter = null!;

    public void CreateList(int tabIndex)
    {
        var deck = Args.Deck;
        var count = List(skillParent, tabIndex switch
        {
            MemberTab => deck.GetCharacterSupportSkills(),
            JobTab => [],
            AccessoryTab => deck.GetAccessorySupportSkills(),
            _ => deck.GetSupportSkills(),
        });
        foreach (var (nodeType, title, parent) in jobSections.Zip(jobSkillTitles, jobSkillParents))
        {
            // On the other tabs the filter lets nothing through, but List still has to run, to
            // hide what the job tab has shown.
            var listed = List(parent, deck.GetJobBoardSupportSkills().Where(skill => tabIndex == JobTab && skill.SupportSkillMaskedNodeType == nodeType));
            title.Show(listed > 0);
            // With 2, 0 and 3 rows in the sections the count on the job tab is 0 + 5, the second
            // title is hidden and so is the empty notice.
            count += listed;
        }

        emptyInfo.Show(count == 0);
        scrollViewer.ResetScrollPosition(forceUpdate: true);
    }

    protected override void InitializeViews()
    {
        tabGroupPresenter.Initialize(0, SceneShared);
        tabGroupPresenter.SelectedTabIndex.Skip(1).Subscribe(CreateList).AddTo(LifetimeDisposables);
        helpPromptButtonPresenter.Initialize(ArticleId, SceneShared);
    }

    /// <summary>
    /// Forced, because the index may be 0 already and setting it again would then build no list.
    /// </summary>
    protected override void Fill(DeckSupportSkillListSceneArgs args) => tabGroupPresenter.SetTabIndex(0, isForceNotify: true);

    private int List(PanelBase parent, IEnumerable<ISupportSkill> skills)
    {
        // Merged before counting, so the result is the number of rows: three skills of two types
        // give 2.
        ISupportSkill[] merged = [.. skills.AggregatenBySkillTypeId().OrderBy(static skill => skill.SupportSkillTypeId)];
        parent.Show(merged.Length > 0);
        parent.Refill(skillPrefab, merged, (row, skill) => row.Initialize(skill, SceneShared));
        return merged.Length;
    }
}
