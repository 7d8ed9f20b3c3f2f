using Client.Tests.Data;
using Solvane.Quorin.Features.Scripting.Implementation;

namespace Client.Tests.Story;

public sealed class StoryLineTests : HubSceneTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void One_tap_ends_a_line_also_when_it_came_on_auto(bool wasAuto)
    {
        var (window, hasEnded) = (new SolvaneScriptingMessageWindowService(), false);
        var context = new SolvaneInterpreterContext { MessageWindowService = window };
        (context.GlobalVars[SolvaneInterpreterContext.PlayerNameKey], context.IsAuto.Value) = ("", wasAuto);
        window.ShowMessage(context, "emotion", "燈", null, null, Observable.Never<Unit>(), null).Subscribe(_ => hasEnded = true);
        window.MessageOperationsLog[0].StartPeroperoAsync(0, 0).Subscribe();
        Play(0.5f);

        context.IsAuto.Value = false;
        Play(0.1f);
        Assert.False(hasEnded);
        window.PropagateClick();
        Play(0.1f);
        Assert.True(hasEnded);
    }
}
