using Solvane.Quorin.Areas.Chat.Scripts;

namespace Client.Tests.Shared;

public sealed class ChatMemberTests : WidgetTest
{
    [Fact]
    public void No_more_than_a_hundred_are_picked()
    {
        var all = new ReactiveCollection<SelectableChatMember>();
        for (var uid = 1u; uid <= 102; uid++)
        {
            all.Add(new(new() { Uid = uid }, all, initialState: uid <= 99));
        }

        all[100].SetSelected(true);
        all[101].SetSelected(true);
        Assert.Equal((true, false), (all[100].IsSelected.Value, all[101].IsSelected.Value));
        all[0].SetSelected(false);
        all[101].SetSelected(true);
        Assert.True(all[101].IsSelected.Value);
    }

    [Fact]
    public void A_panel_follows_only_the_member_that_it_shows()
    {
        var panel = new SceneObject("panel").AddComponent<MemberPanel>();
        var all = new ReactiveCollection<SelectableChatMember>();
        SelectableChatMember first = new(new() { Uid = 1 }, all, false), second = new(new() { Uid = 2 }, all, false);
        panel.Initialize(first, SceneShared);
        panel.ReplaceModel(second);
        first.SetSelected(true);
        Assert.Equal("2", panel.Seen);
        second.SetSelected(true);
        Assert.Equal("2!", panel.Seen);
    }

    private sealed class MemberPanel : SelectableChatMemberPresenterBase
    {
        public string Seen { get; private set; } = "";

        public override void ReplaceModel(SelectableChatMember model)
        {
            base.ReplaceModel(model);
            model.IsSelected.Subscribe(isSelected => Seen = $"{model.Member.Value.Uid}{(isSelected ? "!" : "")}").AddTo(ModelDependentDisposables);
        }
    }
}
