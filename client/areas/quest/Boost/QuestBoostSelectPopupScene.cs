using Solvane.Quorin.Areas.Quest.Presenters;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.Ap;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>Offers to multiply a battle's rewards, by stamina or by an item. Answers with a <see cref="QuestDropBoostStatus"/>.</summary>
public sealed class QuestBoostSelectPopupScene : ArgumentPopupSceneBase<QuestBoostSelectPopupSceneArgs>
{
    public const int CanUseBoostCountForLimitMax = GameRules.DailyBoostsOnHardest;

    private const int ArticleId = 400200;

    [Stored]
    public TabGroupPresenter Tabs { get; set; } = null!;

    [Stored]
    public UIElement ItemBoostPanel { get; set; } = null!;

    [Stored]
    public UIElement ApBoostPanel { get; set; } = null!;

    [Stored]
    public UIElement BoostHostReductionNotificationElement { get; set; } = null!;

    [Stored]
    public PanelBase ItemListRoot { get; set; } = null!;

    [Stored]
    public QuestBoostItemSelectPresenter Template { get; set; } = null!;

    [Stored]
    public InputVariableDigitNumPresetnter InputValutePresenter { get; set; } = null!;

    [Stored]
    public TextElement TitleText { get; set; } = null!;

    [Stored]
    public TextElement ItemEmptyText { get; set; } = null!;

    /// <summary>Seen where items count among the day's boosts.</summary>
    [Stored]
    public UIElement ItemBoostCountPanelShingoku { get; set; } = null!;

    [Stored]
    public TextElement ItemBoostCountShingokuText { get; set; } = null!;

    [Stored]
    public TextElement ApBoostCountText { get; set; } = null!;

    /// <summary>Seen where the day's boosts have a limit of their own.</summary>
    [Stored]
    public UIElement ApBoostCountPanelShingoku { get; set; } = null!;

    [Stored]
    public TextElement ApBoostCountShingokuText { get; set; } = null!;

    [Stored]
    public TextElement NeedApText { get; set; } = null!;

    [Stored]
    public TextElement EffectText { get; set; } = null!;

    [Stored]
    public TextElement NoteText { get; set; } = null!;

    [Stored]
    public TextElement ExecButtonText { get; set; } = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    [Stored]
    public Button ExecButton { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter HelpPromptButtonPresenter { get; set; } = null!;

    private static UserModel User => ApplicationContext.Current.User;

    /// <summary>How many boosts of any kind the quest takes today.</summary>
    private int Limit => Args.IsEventQuestDifficultyShingoku ? User.ApBoostCount.CanUseBoostCountForLimit : int.MaxValue;

    private static int BoostsLeft => User.ApBoostCount.ApBoostCount;

    private bool IsOnApTab => Tabs.TabOf(QuestBoostSelectTabCategory.ApBoost).IsActive.Value;

    private int Multiplier => InputValutePresenter.CurrentNum.Value;

    protected override void InitializeCore()
    {
        InputValutePresenter.Initialize(Multipliers(1), SceneShared);
        Tabs.InitializePages(QuestBoostSelectTabCategory.ItemBoost, SceneShared);
        HelpPromptButtonPresenter.Initialize(ArticleId, SceneShared);
        BindClick(ExecButton, () => Answer(new(Multiplier > 1 ? Multiplier : null, null)));
        RegisterAsDefaultCancelButton(CancelButton, static () => Answer(QuestDropBoostStatus.GetCancelStatus()));
    }

    protected override void Fill(QuestBoostSelectPopupSceneArgs args)
    {
        var takesStamina = QuestDropBoostStatus.CanUseBoostItem(null, args.QuestMaster);
        var highest = Math.Min(BoostsLeft, Limit) > 0 && takesStamina ? args.GetHighestMultiplier(User.UserStatusInfo.MaxAp.Value) : 1;
        InputValutePresenter.Setting.Value = Multipliers(highest);
        InputValutePresenter.CurrentNum.Value = Math.Min(args.FirstMultiplier, highest);
        ListItems();
        Tabs.Choose(args.TabCategory);
        Tabs.TabOf(QuestBoostSelectTabCategory.ApBoost).ShowInPlace(takesStamina || IsOnApTab);
        Tabs.SelectedTabIndex.Where(_ => !IsOnApTab).Subscribe(_ => InputValutePresenter.CurrentNum.Value = 1).AddTo(VisitDisposables);
        Tabs.SelectedTabIndex.Merge(InputValutePresenter.CurrentNum).Subscribe(_ => Redraw()).AddTo(VisitDisposables);
        BoostHostReductionNotificationElement.Show(args.IsAvailableHostBoostApReduction);
    }

    private static InputVariableDigitNumPresetnterArgs Multipliers(int highest) =>
        new(0, highest, 1, $"{Term.Quest.UseStaminaLabel.GetTerm()} ", $" {Term.Shared.Double.GetTerm()}");

    private static IObservable<Unit> Answer(QuestDropBoostStatus status) => NavigationService.Current.NavigateBackWithUnloadSelfAsync(status);

    private static string Count(int left, bool takesOne) => takesOne && left > 0 ? $"{left}次 {Term.Shared.RightArrow.GetTerm()} {Warn($"{left - 1}次")}" : $"{left}次";

    private static string Warn(string text) => text.ToEnclosedInColorTag(SolvaneColor.UIFontColor.Warning);

    private void ListItems()
    {
        QuestBoostItemSelectPresenterArgs[] items =
        [
            .. from item in QuestDropBoostStatus.HeldItems
               let isGrayout = Limit == 0 || !QuestDropBoostStatus.CanUseBoostItem(item, Args.QuestMaster)
               orderby isGrayout, item.Master.OrderNum
               select new QuestBoostItemSelectPresenterArgs(item, isGrayout, () => Answer(new(null, item.ItemId))),
        ];
        ItemListRoot.Refill(Template, items, (row, item) => row.Initialize(item, SceneShared));
        ItemEmptyText.Text = Term.Shared.EmptyCategory.GetTermFormat(Term.Shared.CategoryUsableItem.GetTerm());
        ItemEmptyText.Show(items.Length == 0);
    }

    private void Redraw()
    {
        var need = Args.GetNeedAp(Multiplier);
        ItemBoostPanel.ShowInPlace(!IsOnApTab);
        ApBoostPanel.ShowInPlace(IsOnApTab);
        TitleText.Text = (IsOnApTab ? Term.Quest.BoostUseApDesc : Term.Quest.BoostUseItemDesc).GetTerm();
        ApBoostCountText.Text = Count(BoostsLeft, takesOne: Multiplier > 1);
        ApBoostCountShingokuText.Text = Count(Limit, takesOne: Multiplier > 1);
        ApBoostCountPanelShingoku.Show(Args.IsEventQuestDifficultyShingoku);
        ItemBoostCountShingokuText.Text = Count(Limit, takesOne: true);
        ItemBoostCountPanelShingoku.Show(!IsOnApTab && Args.IsEventQuestDifficultyShingoku);
        NeedApText.Text = need > QuestApPopup.Ap ? Warn($"{need}") : $"{need}";
        EffectText.Text = $"{Multiplier}{Term.Shared.Double.GetTerm()}";
        NoteText.Text = Args.IsEventQuestDifficultyShingoku
            ? (IsOnApTab ? Term.Quest.BoostShingokuApDesc : Term.Quest.BoostShingokuItemDesc).GetTermFormat(CanUseBoostCountForLimitMax)
            : IsOnApTab ? Term.Quest.BoostCountResetNotes.GetTerm() : "";
        ExecButtonText.Text = Args.IsLobby
            ? Multiplier > 1 ? Term.Quest.Boost.GetTerm() : Term.Shared.Close.GetTerm()
            : (IsOnApTab ? Term.Quest.Depart : Term.Quest.DepartWithoutItem).GetTerm();
        CancelButton.Show(!Args.IsLobby || !IsOnApTab);
        ExecButton.Show(!Args.IsLobby || IsOnApTab);
    }
}
