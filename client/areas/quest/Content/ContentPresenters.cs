/*
 * Shows a quest at a glance by handing the header, boss and drops of one QuestContent to their own
 * presenters. BossPresenter subscribes to the Boss model's properties, so a later ResetAsync
 * changes the view without another Initialize.
 */
using Solvane.Quorin.Areas.Quest.Presenters.Detail;
using Solvane.Quorin.Areas.Quest.Presenters.Selection;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts.Content;
using Solvane.Quorin.Areas.Shared.Components;

namespace Solvane.Quorin.Areas.Quest.Presenters.Content;

public sealed class QuestContentPresenter : SolvanePresenterBase<QuestContent>
{
    [Stored]
    public BattleQuestHeaderPresenter Header { get; set; } = null!;

    [Stored]
    public BossPresenter Boss { get; set; } = null!;

    [Stored]
    public DropsPresenter Drops { get; set; } = null!;

    public override void Initialize(QuestContent content, SceneSharedParameters sceneShared)
    {
        Header.Initialize(content.Header, sceneShared);
        Boss.Initialize(content.Boss, sceneShared);
        Drops.Initialize(content.Drops, sceneShared);
    }
}

public sealed class BossPresenter : SolvanePresenterBase<Boss>
{
    /// <summary>
    /// The order decides which icon is shown for a boss with several elements, as the first match
    /// wins: Water and Dark together show Water.
    /// </summary>
    private static readonly Elements[] shownElements = [Elements.Fire, Elements.Water, Elements.Thunder, Elements.Light, Elements.Dark];

    [Stored]
    public ImageElement Image { get; set; } = null!;

    [Stored]
    public ImageElement IconElement { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public ElementIconSpriteSelector ElementIconAtlas { get; set; } = null!;

    public override void Initialize(Boss boss, SceneSharedParameters sceneShared)
    {
        boss.Name.SubscribeToText(NameText).AddTo(LifetimeDisposables);
        // The sprite is null until the first load is done, so ShowSprite has to cope with null
        // here.
        boss.BossSprite.Subscribe(Image.ShowSprite).AddTo(LifetimeDisposables);
        // Element can hold several flags, but there is one icon. If none of the shown elements is
        // set, FirstOrDefault gives null, and that is passed to ShowSprite.
        boss.Element
            .Select(elements => shownElements.Where(element => elements.HasFlag(element)).Select(element => ElementIconAtlas.GetSprite(element)).FirstOrDefault())
            .Subscribe(IconElement.ShowSprite).AddTo(LifetimeDisposables);
    }
}
