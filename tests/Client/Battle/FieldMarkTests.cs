/*
 * Checks the marks drawn over a battlefield: gauges, wait lamps, support skills, enemy speech,
 * tutorial highlights and stun. Widgets are copied from prefabs or built from markup beneath the
 * test page, and Steps then moves time on by a fixed number of frames, so positions and colours
 * can be compared at known moments. Pure calculations, such as tints and shares, are called
 * directly with tables of values.
 */
using Client.Tests.Shared;
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Presenters.Guild;
using Solvane.Quorin.Areas.Battle.Presenters.Message;
using Solvane.Quorin.Areas.Battle.Scripts.Message;
using Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;
using Solvane.Quorin.Data.Battle;
using Solvane.Share.Enums;

namespace Client.Tests.Battle;

public sealed class FieldMarkTests : WidgetTest
{
    [Fact]
    public void What_a_gauge_loses_stays_pale_for_a_moment()
    {
        var gauge = Copy<HorizontalGauge>("Gauge");
        var trail = gauge.GetComponentsInChildren<Image>().Single(static part => part.Name == "trail").RectTransform;
        gauge.Init(1);

        gauge.Value = 0.4f;
        Steps(6);
        Assert.Equal(0.4f, gauge.GaugeImage.RectTransform.AnchorMax.X);
        // The gauge itself has already reached 0.4, while the trail is still on its way down from
        // 1.
        Assert.InRange(trail.AnchorMax.X, 0.6f, 0.8f);

        Steps(8);
        Assert.Equal(0.4f, trail.AnchorMax.X);
    }

    /// <summary>
    /// Full green holds down to one half, yellow is reached at 0.35, and from 0.2 down it is red.
    /// The hue does not fall evenly: 0.275 lies midway between yellow and red but gives 20 degrees,
    /// not 30.
    /// </summary>
    [Theory]
    [InlineData(1, 120)]
    [InlineData(0.5f, 120)]
    [InlineData(0.35f, 60)]
    [InlineData(0.275f, 20)]
    [InlineData(0.2f, 0)]
    [InlineData(0, 0)]
    public void A_gauge_turns_from_green_through_yellow_to_red(float rate, float hue) => Assert.Equal(hue, GaugeTint.HpColor(rate).ToHsv().H * 360, 1f);

    /// <summary>
    /// Up to ten seconds left, the first row shows the whole wait and the second what is left, as 4
    /// and 3. Beyond ten, the first row is full and the second counts the excess: 12 left gives 2,
    /// and 25 gives 15, capped at 10.
    /// </summary>
    [Theory]
    [InlineData(4, 3, 4, 3)]
    [InlineData(13, 12, 10, 2)]
    [InlineData(13, 10, 10, 10)]
    [InlineData(25, 25, 10, 10)]
    public void A_wait_has_a_lamp_for_each_second_in_two_rows_of_ten(int wait, int left, int below, int above)
    {
        var gauge = Copy<RectTransform>("Status").GetComponentInChildren<WaitGaugeRawImage>(true)!;

        gauge.SetWait(wait, CommandSkillCategory.Heal);
        gauge.SetRemaining(left);
        // A lamp is 12 units wide, so a row's width divided by 12 is its number of lamps.
        Assert.Equal([below, above], gauge.GetComponentsInChildren<Image>().Select(static row => (int)row.RectTransform.Size.X / 12));

        gauge.SetRemaining(0);
        Assert.False(gauge.SceneObject.ActiveSelf);
    }

    [Fact]
    public void Support_skills_stack_up_and_go_back_to_their_pool_together()
    {
        var pool = Add<FireSupportSkillsPool>("""<FireSupportSkillsPool skillsTemplate="Prefabs/Battle/Marks/SupportSkills" itemTemplate="Prefabs/Battle/Marks/SupportSkill"/>""");
        var (first, second) = (Fire(pool, 3), Fire(pool, 2));
        var ends = 0;
        first.AllFinished.Subscribe(_ => ends++);
        Assert.Equal((0, 1), (first.Group, second.Group));
        // Both batches were fired without a step between them, so the second is put off by the
        // time lag and does not start together with the first.
        Assert.Equal(FireSupportSkillsPresenter.GroupTimeLag, second.StartTime - first.StartTime, 0.001);

        Steps(21);
        var labels = first.GetComponentsInChildren<Text>().Concat(second.GetComponentsInChildren<Text>());
        // Lines of one batch stand 22 apart: 64, 42 and 20 in the first, 29 and 7 in the second.
        Assert.Equal([64, 42, 20, 29, 7], labels.Select(static label => (int)MathF.Round(label.RectTransform.AnchoredPosition.Y)));

        Steps(21);
        Assert.Equal(1, ends);
        // No item is still on loan, so the second batch has given its items back as well.
        Assert.False(pool.ItemPool.HasLeasedObject);
    }

    [Fact]
    public void An_enemy_s_second_line_gets_its_full_time()
    {
        var bubble = Copy<RectTransform>("EnemyUI").GetComponentInChildren<EnemyMessagePresenter>()!;
        var lines = new ReactiveProperty<BattleMessage?>((BattleMessage?)null);
        // A line carries only an id, so its text has to be in the static cache before the line is
        // set.
        BattleMessageMasterCache.RegisterCache([new() { MessageId = 1, Message = "還我" }]);
        bubble.Initialize(lines, SceneShared);

        lines.Value = new(1);
        Steps(45);
        lines.Value = new(1);
        Steps(45);
        // This is step 90. The second line is gone within 75 steps of its start, so a timer left
        // over from the first would have emptied the bubble by step 75.
        Assert.Equal("還我", bubble.GetComponentInChildren<Text>()?.text);

        Steps(30);
        Assert.Null(bubble.GetComponentInChildren<Text>());
    }

    [Fact]
    public void A_pulse_is_dimmest_halfway_and_ends_at_once()
    {
        using var blink = new TutorialBattleObjectBlinkAnimation(Color.White, 1, 2);

        blink.Enabled.Value = true;
        // Two quarter seconds reach the middle of the pulse, where white has dropped to half grey.
        Steps(2, 0.25f);
        Assert.Equal((new Color(0.5f, 0.5f, 0.5f), 1f), (blink.CurrentColor.Value, blink.CurrentScale.Value));

        Steps(1, 0.25f);
        // No step follows, so colour and scale must be reset by the switch itself and not by the
        // next frame.
        blink.Enabled.Value = false;
        Assert.Equal((Color.White, 1f), (blink.CurrentColor.Value, blink.CurrentScale.Value));
    }

    [Fact]
    public void Removing_a_highlight_forgets_all_of_its_kind()
    {
        var manager = Add<TutorialHighlightManager>("""<TutorialHighlightManager highlightCamera="#camera" FieldUICanvas="#above"><Canvas name="above"/><Camera name="camera" enabled="false"/></TutorialHighlightManager>""");
        var (one, other, figure) = (Add<Image>("<Image/>").SceneObject, Add<Image>("<Image/>").SceneObject, Add<Image>("<Image><Image/></Image>").SceneObject);
        manager.AddHighlight(one, true, TutorialQuestEventMarkerTargetDetailCategory.command);
        manager.AddHighlight(other, false, TutorialQuestEventMarkerTargetDetailCategory.command);
        manager.AddHighlightWithChildrenOnHighlightCamera(figure, TutorialQuestEventMarkerTargetDetailCategory.memberModel, 7);

        // Only one object is passed, but the list drops both entries of the command category. The
        // sorting override is undone for the passed object, while the other keeps its own.
        manager.RemoveHighlight(one, TutorialQuestEventMarkerTargetDetailCategory.command);

        Assert.Equal([(TutorialQuestEventMarkerTargetDetailCategory.memberModel, figure, 7)], manager.CurrentHighlightedObjects);
        Assert.Equal((false, true), (one.GetComponent<Canvas>()!.OverrideSorting, other.GetComponent<Canvas>()!.OverrideSorting));
        // The figure belongs to another category, so it and its children stay on the highlight
        // layer.
        Assert.All(figure.DescendantsAndSelf(), static part => Assert.Equal(TutorialHighlightManager.HighlightLayer, part.Layer));
    }

    /// <summary>
    /// With no points on either side the share is one half. 3000 against 1000 would plainly be 0.75
    /// and is shown as 0.7663; 50,000 against 150,000 would be 0.25 and is shown as 0.1758, so
    /// there the larger total is pushed further from the middle.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0.5f)]
    [InlineData(0, 500, 0)]
    [InlineData(3000, 1000, 0.7663f)]
    [InlineData(50_000, 150_000, 0.1758f)]
    public void A_lead_in_points_looks_larger_than_it_is(long mine, long theirs, float share) =>
        Assert.Equal(share, GuildBattleGpGaugeBiasFiter.Apply(GpGaugePresenter.TugOfWarWinningPercentage(mine, theirs), mine + theirs), 0.0005f);

    /// <summary>
    /// The strength depends on the elapsed seconds alone; 2.5 and 5.5 seconds give the same value
    /// in the throbbing part.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0.5f)]
    [InlineData(2, 0.5f)]
    [InlineData(2.5f, 0.25f)]
    [InlineData(5.5f, 0.25f)]
    public void A_stun_fades_and_then_throbs(float seconds, float strength) => Assert.Equal(strength, BattleMemberPresenter.StunStrength(seconds), 0.001f);

    /// <summary>
    /// The component must sit on the prefab's root. For one deeper down, callers copy the
    /// RectTransform and search its children.
    /// </summary>
    private T Copy<T>(string name)
        where T : Component => Resources.Load<SceneObject>($"Prefabs/Battle/Members/{name}")!.Copy(Page.Transform).GetComponent<T>()!;

    private FireSupportSkillsPresenter Fire(FireSupportSkillsPool pool, int count)
    {
        FireSupportSkillsPresenter batch = null!;
        // The pool has to lend its object during the subscription, because batch is used on the
        // next line and would otherwise still be null.
        pool.SkillsPool.GetPooledObject().Subscribe(lent => batch = lent.Value);
        batch.Transform.SetParent(Page.Transform, false);
        batch.SceneObject.SetActive(true);
        // The batch receives the item pool's method, not finished items, and so takes its own, one
        // for each of the count entries.
        batch.Initialize(new([.. Enumerable.Repeat(new FireSupportSkillsPresenterArgItemArg("助陣", Color.Black), count)], pool.ItemPool.GetPooledObject));
        return batch;
    }
}
