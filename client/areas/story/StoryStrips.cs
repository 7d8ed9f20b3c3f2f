namespace Solvane.Quorin.Areas.Scenario.Scripts;

/// <summary>Narrow pictures of where a story takes place and who is there.</summary>
public static class StoryStrips
{
    public static Sprite? Of(object story) => Resources.Load<Sprite>($"Story/Strips/{story}");
}
