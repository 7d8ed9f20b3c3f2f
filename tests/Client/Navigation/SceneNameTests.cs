/*
 * Checks by reflection that every name in SceneNames.All equals the constant of that name, with
 * Initial first.
 */
using Solvane.Quorin;

namespace Client.Tests.Navigation;

public sealed class SceneNameTests
{
    [Fact]
    public void Each_scene_is_called_by_its_constant()
    {
        Assert.Equal(SceneNames.Initial, SceneNames.All[0]);
        Assert.All(SceneNames.All, name => Assert.Equal(name, typeof(SceneNames).GetField(name)!.GetValue(null)));
    }
}
