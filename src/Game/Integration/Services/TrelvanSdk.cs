/// <summary>A name that scripts may refer to. It has no members.</summary>
public class TrelvanSdk;
