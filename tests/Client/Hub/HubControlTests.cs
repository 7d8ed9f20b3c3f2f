using Client.Tests.Shared;
using Solvane.Quorin.Areas.Camp.Presenters.Common;
using Solvane.Quorin.Areas.Camp.Scripts.Common;

namespace Client.Tests.Hub;

public sealed class HubControlTests : WidgetTest
{
    [Fact]
    public void A_drop_down_offers_what_the_list_holds()
    {
        ReactiveCollection<string> teas = ["綠", "紅", "白"];
        var control = Add<Dropdown>("<Dropdown/>");
        using var choice = control.ToTypedDropDown(teas, new("紅"), static tea => tea + "茶");
        Assert.Equal((1, "綠茶 紅茶 白茶"), (control.Value, Texts()));

        control.Value = 2;
        Assert.Equal("白", choice.SelectedValue.Value);
        teas.Move(0, 2);
        Assert.Equal(("紅茶 白茶 綠茶", "綠"), (Texts(), choice.SelectedValue.Value));
        teas.Insert(0, "黑");
        teas.RemoveAt(3);
        Assert.Equal(("黑茶 紅茶 白茶", "白"), (Texts(), choice.SelectedValue.Value));
        teas.Clear();
        Assert.Equal(("", null), (Texts(), choice.SelectedValue.Value));

        string Texts() => string.Join(' ', control.Options.Select(static option => option.Text));
    }

    [Fact]
    public void A_drop_down_without_anything_to_choose_has_no_value()
    {
        using var choice = Add<Dropdown>("<Dropdown/>").ToTypedDropDown(new ReactiveCollection<string>());
        Assert.Null(choice.SelectedValue.Value);
    }

    [Fact]
    public void A_running_line_comes_in_again_from_the_right()
    {
        var line = Add<RunningLine>("<Text with='RunningLine' Target='#Text' FlowSpeed='100' RectTransform.sizeDelta='200, 20'/>");
        line.Initialize("", SceneShared);
        Steps(5, 0.1f);
        Assert.Equal(0, line.Transform.LocalPosition.X);

        line.SetText("星燈祭開跑");
        Steps(21, 0.1f);
        Assert.Equal(-210, line.Transform.LocalPosition.X, 3);
        Steps(1, 0.1f);
        Assert.Equal(190, line.Transform.LocalPosition.X, 3);
    }
}

public sealed class RunningLine : FlowingTextPresenter<string>;
