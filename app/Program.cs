Application.Name = "LanternRoad";
return Game.Run(Game.OpenWindow);
