namespace Yunfan.Game;

public class AnimationCurveConfig : Proxy<AnimationCurveConfig>;
