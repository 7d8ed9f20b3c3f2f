using Solvane.Quorin.Areas.Shared.Presenters;
using Talmet.Quorin.Components.Imprex;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Client.Tests.Shared;

public sealed class TabTests : WidgetTest
{
    [Fact]
    public void The_chosen_tab_alone_looks_chosen()
    {
        var group = AddTabs(1);
        Assert.Equal([false, true, false], Looks(group));

        group.TabElementPresenter[2].Button.OnClick.Invoke();
        Assert.Equal(2, group.SelectedTabIndex.Value);
        Assert.Equal([false, false, true], Looks(group));
    }

    [Fact]
    public void A_choice_is_told_again_only_on_demand()
    {
        var heard = new List<int>();
        var group = AddTabs(0);
        group.SelectedTabIndex.Subscribe(heard.Add);

        group.TabElementPresenter[0].Button.OnClick.Invoke();
        group.SetTabIndex(0, isForceNotify: false);
        Assert.Equal([0], heard);
        group.SetTabIndex(0, isForceNotify: true);
        Assert.Equal([0, 0], heard);
    }

    [Fact]
    public void A_tab_without_styles_has_two_pictures_and_is_dead_while_chosen()
    {
        var element = Add<ImageElement>("<ImageElement/>");
        var tab = element.SceneObject.AddComponent<TabElementPresenter>();
        tab.Button = element.SceneObject.AddComponent<Button>();
        (tab.OnSprite, tab.OffSprite) = (Resources.Load<Sprite>("Ui/TabOn"), Resources.Load<Sprite>("Ui/TabOff"));

        tab.Initialize(true, SceneShared);
        Assert.Equal((tab.OnSprite, false), (element.Sprite, tab.Button.Interactable));
        tab.IsActive.Value = false;
        Assert.Equal((tab.OffSprite, true), (element.Sprite, tab.Button.Interactable));
    }

    [Theory]
    [InlineData(true, 80, 50)]
    [InlineData(false, 50, 80)]
    public void A_tab_can_have_another_size_while_it_is_chosen(bool applyAtActive, float chosen, float other)
    {
        var element = Add<ImageElement>("<ImageElement/>");
        (element.Width.Value, element.Height.Value) = (Length.FromAbsolute(50), Length.FromAbsolute(40));
        var tab = element.SceneObject.AddComponent<SwitchSizeTabElementPresenter>();
        tab.Button = element.SceneObject.AddComponent<Button>();
        (tab.ApplyAtActive, tab.Width, tab.Height) = (applyAtActive, Length.FromAbsolute(80), Length.FromAbsolute(60));

        tab.Initialize(true, SceneShared);
        Assert.Equal(chosen, element.Width.Value.Value);
        tab.IsActive.Value = false;
        Assert.Equal(other, element.Width.Value.Value);
    }

    [Fact]
    public void Tabs_open_the_pages_that_they_name_wherever_they_stand()
    {
        var group = AddRow("Friday", "Sunday", "Monday");
        var heard = new List<DayOfWeek>();
        group.InitializePages(DayOfWeek.Monday, SceneShared);
        group.Chosen<DayOfWeek>().Subscribe(heard.Add);
        group.TabOf(DayOfWeek.Sunday).Button.OnClick.Invoke();
        group.Choose(DayOfWeek.Friday);
        Assert.Equal([DayOfWeek.Monday, DayOfWeek.Sunday, DayOfWeek.Friday], heard);
        Assert.Equal([true, false, false], Looks(group));
        Assert.Throws<ArgumentException>(() => AddRow("Friday", "Someday").InitializePages(DayOfWeek.Friday, SceneShared));
    }

    private TabGroupPresenter AddRow(params string[] pages)
    {
        var group = Use<TabGroupPresenter>("TabBar");
        Array.ForEach(pages, page => Use<TabElementPresenter>("Tab", group.SceneObject).Page = page);
        return group;
    }

    private TabGroupPresenter AddTabs(int chosen)
    {
        var group = AddRow("", "", "");
        group.Initialize(chosen, SceneShared);
        return group;
    }

    private static IEnumerable<bool> Looks(TabGroupPresenter group) =>
        group.TabElementPresenter.Select(static tab => tab.GetComponent<ImprexApplier>()!.CurrentImprexPattern == ImprexPattern.Primary);
}
