/*
 * Ties the three tab buttons to the chat's CurrentTabCategory: a tap sets it, its value styles the
 * tabs, and BattleChat opens the room in answer. Whether tabs show is read from the guild only
 * during Initialize.
 */
using Solvane.Quorin.Areas.Battle.Scripts;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>The tabs of a battle's chat. A player without a guild has none.</summary>
public sealed class BattleChatTabPresenter : SolvanePresenterBase<BattleChat>
{
    [Stored]
    public Button BattleTab { get; private set; } = null!;

    [Stored]
    public Button GuildTab { get; private set; } = null!;

    [Stored]
    public Button UnionTab { get; private set; } = null!;

    public override void Initialize(BattleChat chat, SceneSharedParameters sceneShared)
    {
        this.Show(chat.Guild is { IsIndependents.Value: false });
        UnionTab.Show(chat.Guild?.Union.Value is not null);
        // Pairs by position, so the buttons must stand in the order of the enum's values. Zip ends
        // with the shorter list: a category without a button would be left out silently.
        foreach (var (category, tab) in Enum.GetValues<BattleChatTabCategory>().Zip([BattleTab, GuildTab, UnionTab]))
        {
            tab.OnClickAsObservable().Subscribe(_ => chat.CurrentTabCategory.Value = category).AddTo(LifetimeDisposables);
            chat.CurrentTabCategory.Select(chosen => chosen == category).SubscribeToImprexPattern(tab.GetComponent<ImprexApplier>(), ImprexPattern.Primary, ImprexPattern.Secondary).AddTo(LifetimeDisposables);
        }
    }
}
