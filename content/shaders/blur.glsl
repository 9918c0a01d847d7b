// The mean of the picture around.

vec4 shade()
{
    return blurred(2, 300.0, 0.0);
}
