using Client.Tests.Data;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Areas.Scenario.Scripts;
using Solvane.Quorin.Core;
using Solvane.Share.Enums;

namespace Client.Tests.Story;

public sealed class InterruptedStoryTests : HubSceneTest
{
    [Fact]
    public void A_launch_long_after_the_tutorial_isnt_led_to_the_story_that_was_closed_in_it()
    {
        var tutorial = ApplicationContext.Current.Tutorial!;
        tutorial.MainTutorialStatus = MainTutorialStatus.FirstStory;

        StoryEnding.ResumeAtNextLaunch(101010101, QuestDifficulty.Normal);
        tutorial.MainTutorialStatus = MainTutorialStatus.End;

        var isOnMap = true;
        QuestFinalizer.Current.NavigateToQuestListIfReserved().Subscribe(led => isOnMap = led);
        Assert.False(isOnMap);
    }
}
